namespace Kestrane.ContentBuilder.Sounds;

/// <summary>Makes the sounds of a folder: every file but instruments.txt holds recipes of sounds.</summary>
static class Studio
{
    // Raise it when the same recipe comes out differently.
    const int Edition = 2;

    public static IEnumerable<Asset> Make(RecipeLine line, Workshop workshop)
    {
        var folder = workshop.SourceOf(line);
        var tuning = Path.Combine(folder, "instruments.txt");
        if (!File.Exists(tuning))
            throw line.Error($"There is no '{line.Source}/instruments.txt' in the content folder.");
        var instruments = Instrument.Read(tuning);
        return
            from file in Directory.GetFiles(folder, "*.txt").Except([tuning]).AsParallel()
            from score in Score.Read(file, instruments)
            let recipe = $"{score.Name} {Edition} {File.ReadAllText(tuning)} {File.ReadAllText(file)}"
            let wav = workshop.Remember(recipe, () => Mastering.Thinned(score.Play()).ToWav())
            select new Asset($"{line.Name}/{score.Name}.wav", wav);
    }
}
