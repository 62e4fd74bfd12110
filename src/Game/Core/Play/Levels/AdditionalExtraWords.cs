namespace Kestrane.Game.Core.Play.Levels;

/// <summary>Extra words that are valid in every level, in capitals. Loaded in the background; empty until then.</summary>
public static class AdditionalExtraWords
{
    static readonly PerGame<State> state = new(() => new());

    public static void StartProcessingJob() => state.Value.LoadExtraWords();

    public static bool Contains(string word) => state.Value.Words.Contains(word);

    sealed class State : IDisposable
    {
        Task reading = Task.CompletedTask;

        public HashSet<string> Words { get; private set; } = [];

        public void LoadExtraWords() =>
            reading = AsyncUtils.TryTaskRun(() => Words = Resources.Share("ExtraWords", Read)?.words ?? []);

        // The content is disposed with the game, so the read must finish first.
        public void Dispose() => reading.Wait();

        static ExtraWords Read(byte[] json) => Json.Read<ExtraWords>(json) ?? new([]);
    }

    sealed record ExtraWords(HashSet<string> words);
}
