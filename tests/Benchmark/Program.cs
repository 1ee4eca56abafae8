using Linxi.Benchmark;

if (args is [FreshStart.Argument, var hasServer])
{
    FreshStart.Run(bool.Parse(hasServer));
    return 0;
}

// Runs every suite of this project, or those whose names contain one of the arguments. Fails when one is over its budget.
var suites = typeof(ISuite).Assembly.GetTypes()
    .Where(type => type.IsClass && type.IsAssignableTo(typeof(ISuite)))
    .Where(type => args.Length == 0 || args.Any(word => type.Name.Contains(word, StringComparison.OrdinalIgnoreCase)))
    .OrderBy(type => type.Name);

bool isWithinBudgets = true;
Measurement.PrintHeader();
foreach (var suite in suites)
{
    foreach (var measurement in ((ISuite)Activator.CreateInstance(suite)!).Measure())
    {
        measurement.Print();
        isWithinBudgets &= !measurement.IsOver;
    }
}
return isWithinBudgets ? 0 : 1;
