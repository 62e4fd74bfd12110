using System.Globalization;
using Kestrane.MonthOfPlay;

// Plays thirty days on a new profile and writes a diary. A seed plays the same month again.
var seed = 1;
if (args.Length > 1 || (args is [var text] && !int.TryParse(text, CultureInfo.InvariantCulture, out seed)))
{
    Console.Error.WriteLine("usage: MonthOfPlay [SEED]");
    return 2;
}

using var month = new Month(seed);
try
{
    month.Play();
    return 0;
}
catch (Exception e)
{
    Console.Error.WriteLine(month.Explain(e));
    return 1;
}
