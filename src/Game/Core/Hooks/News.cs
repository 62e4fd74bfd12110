namespace Kestrane.Game.Core.Hooks;

/// <summary>
/// What was paid or has ended out of the player's sight, and is still to be told. It stays stored until the player has closed its
/// popup, so that neither the end of the game nor that of a scene swallows it.
/// </summary>
public static partial class News
{
    static readonly PerGame<SaveList<Item>> untold = new(() => new("untoldNews"));
    static readonly PerGame<Dictionary<string, Teller>> tellers = new(() => []);

    /// <summary>Raised when the player has closed the last popup, if that has brought them something.</summary>
    public static readonly Signal OnAllTold = new();

    /// <summary>Whether there is anything that could be told now.</summary>
    public static bool IsWaiting => Next is not null;

    static Teller? Next =>
        untold.Value.Select(item => tellers.Value.GetValueOrDefault(item.Kind))
            .Where(teller => teller is not null && PopupQueue.Allows(teller.Turn) && teller.IsReady())
            .MinBy(teller => (teller!.Turn, teller.IsGift));

    /// <summary>Names who tells a kind of news.</summary>
    /// <param name="kind">As it is stored.</param>
    /// <param name="open">Opens one popup for all that there is of it, or none if that is no longer of interest.</param>
    /// <param name="turn">Its turn among the popups; among equals the oldest news comes first.</param>
    /// <param name="isReady">Whether the popup has what it needs. Until then the news waits.</param>
    /// <param name="isGift">Whether the player is given something. What is over is told before that.</param>
    public static void TellWith<T>(
        string kind,
        Func<IReadOnlyList<T>, QVWindow?> open,
        PopupTurn turn = PopupTurn.EventResult,
        Func<bool>? isReady = null,
        bool isGift = true) =>
        tellers.Value[kind] = new(
            kind, turn, isGift, isReady ?? (static () => true),
            items => open([.. items.Select(item => Json.Read<T>(item.What)!)]));

    /// <summary>Notes something, in the <see cref="SaveTransaction"/> that pays or ends it.</summary>
    public static void Add<T>(string kind, T what) => untold.Value.Add(new(kind, Json.Write(what)));

    /// <summary>What there is of a kind, oldest first.</summary>
    public static IEnumerable<T> Untold<T>(string kind) => Of(kind).Select(item => Json.Read<T>(item.What)!);

    /// <summary>Has the next popup open in its turn. For moments at which nothing else goes on.</summary>
    public static void Offer()
    {
        if (Next is { } next)
            PopupQueue.Add(next.Turn, TellNext);
    }

    /// <summary>Tells a kind of news at once, to a player who waits for it. Returns the popup, if there is one.</summary>
    public static QVWindow? Tell(string kind) =>
        tellers.Value.TryGetValue(kind, out var teller) && Of(kind) is { Count: > 0 } told ? Tell(teller, told) : null;

    static void TellNext()
    {
        if (Next is { } next)
            Tell(next, Of(next.Kind));
    }

    static QVWindow? Tell(Teller teller, List<Item> told)
    {
        QVWindow? popup = null;
        Log.Guard("[News]", () => popup = teller.Open(told));
        if (popup is null)
        {
            Forget(told);
            return null;
        }
        popup.OnClosing.Add(() => Forget(told));
        popup.OnClosed.Add(() =>
        {
            if (teller.IsGift && !IsWaiting)
                OnAllTold.Raise();
        });
        return popup;
    }

    static List<Item> Of(string kind) => untold.Value.FindAll(item => item.Kind == kind);

    // The game may be ended right after the popup.
    static void Forget(List<Item> told)
    {
        told.ForEach(item => untold.Value.Remove(item));
        SaveFileManager.SaveNow();
    }

    sealed record Item(string Kind, string What);

    sealed record Teller(string Kind, PopupTurn Turn, bool IsGift, Func<bool> IsReady, Func<List<Item>, QVWindow?> Open);
}
