namespace Thornvale.Core.Model.Json;

/// <summary>For a member that is read as a new object each time. Any other object, list or map is filled where it is.</summary>
[AttributeUsage(AttributeTargets.Property)]
sealed class ReplacedAttribute : Attribute;
