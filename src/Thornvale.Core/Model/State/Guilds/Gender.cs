namespace Thornvale.Core.Model.State;

public enum Gender { MALE, FEMALE }
