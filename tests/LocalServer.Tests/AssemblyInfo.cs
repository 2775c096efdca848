using Orvane.Headless;

[assembly: AssemblyFixture(typeof(FittingRequests))]
