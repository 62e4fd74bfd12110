using Kestrane.Wanderer;

// Plays at random and tells what went wrong. A seed plays the same again, as far as other threads answer in the same frames.
const int stepsOfWalk = 500;
if (args.Length is not (1 or 2) || !int.TryParse(args[0], out var count) || count < 1
    || !int.TryParse(args.ElementAtOrDefault(1) ?? "1", out var firstSeed))
{
    Console.Error.WriteLine("usage: Wanderer STEPS [FIRST-SEED]");
    return 2;
}

var findings = new Findings();
Parallel.ForEach(
    Enumerable.Range(firstSeed, Math.Max(1, count / stepsOfWalk)),
    new() { MaxDegreeOfParallelism = Environment.ProcessorCount },
    seed => new Walk(seed, findings).Take(Math.Min(count, stepsOfWalk)));
Console.Write(findings);
Console.WriteLine($"{count} steps, {findings.Count} findings");
return findings.Count == 0 ? 0 : 1;
