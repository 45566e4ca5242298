using Thornvale.Balance;
using Thornvale.Server.World;

// Shows how battles end when both sides play by themselves. Usage: [campaign|heroes|lengths|growth|curve] [runs]
var world = SampleWorld.Load();
var simulation = new Simulation(world);
var runs = args.Length > 1 ? int.Parse(args[1]) : 200;
Report report = args.FirstOrDefault() switch
{
    "heroes" => HeroReport.Write,
    "lengths" => LengthReport.Write,
    "growth" => GrowthReport.Write,
    "curve" => CurveReport.Write,
    _ => CampaignReport.Write,
};
report(world, simulation, runs);

delegate void Report(SampleWorld world, Simulation simulation, int runs);
