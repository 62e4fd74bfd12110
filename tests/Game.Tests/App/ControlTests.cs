/*
 * Taps the controls of each listed screen one at a time and writes a line for what each tap
 * changed, which is then compared with a stored table. The test groups the screens by feature and
 * gives each to Press, which picks the controls, has OutcomeOf tap one, and then tries to bring
 * the screen back to its first look. PlaceOf, KindsOf and LookOf turn the state into strings, and
 * two equal strings count as the same state. Whatever changes without a press has to be kept out
 * of them, or no screen would ever count as brought back.
 */
using System.Collections.Concurrent;
using System.Text.RegularExpressions;
using Kestrane.Game.Core.Player.Boosters;
using Kestrane.Game.Core.Player.Economy;
using Kestrane.Game.Core.Player.Lives;
using Kestrane.Game.Core.Player.Powerups;
using Kestrane.Game.Core.Player.Rewards.Packs;
using Kestrane.Game.Features.Events.Cards;
using Kestrane.Game.Features.Events.HiddenTreasure;
using Kestrane.Game.Features.Story.Rooms;
using Kestrane.Game.Testing.Screens;

namespace Kestrane.Game.Tests.App;

/// <summary>
/// Presses every control of every listed screen, and compares what comes of it with the table Controls.txt: what is in front
/// afterwards, or what is new on the same screen, and what the player owns more or less. "-" stands for what only moves. Of rows that
/// are alike the first and the last are pressed, and what stands on no window is pressed on the first screen of its feature.
/// <see cref="WrittenTable"/> tells how to write it anew.
/// </summary>
public partial class ControlTests
{
    /// <summary>
    /// Canvases that may sort above the screen in use. Front passes over them by their exact node
    /// name, so a renamed one could be taken for the front.
    /// </summary>
    static readonly string[] neverInFront = ["Toasts", "Focus ring", "Debug console", "Banner"];

    /// <summary>The window or screen that the player uses.</summary>
    internal static Node Front =>
        QVModal.OpenModals is [.., var modal] && Find.First<SystemDialog>() is null ? modal.Node
        : Find.All<Canvas>()
            .Where(canvas => canvas.Root == canvas && !neverInFront.Contains(canvas.Node.Name)
                && Find.Below<Touchable>(canvas.Node).Any())
            .MaxBy(canvas => canvas.SortingOrder)?.Node ?? Scenes.Active.Root;

    /// <summary>
    /// OutcomeOf pairs two of these lists by position, so length and order must be the same at each
    /// call. What was spent on cards is negated, since a higher total means that the player owns
    /// less: spending 3 reads as "card stars -3".
    /// </summary>
    static (string Name, int Amount)[] Goods =>
    [
        ("coins", CurrencyController.GetBalance()),
        .. Enum.GetValues<BoosterType>().Select(type => ($"{type}", BoosterPrefs.GetBoosterInventory(type))),
        .. Enum.GetValues<PowerupType>().Select(type => ($"{type}", HintUndoBalanceManager.Instance.GetBalance(type))),
        ("stars", StarManager.Instance.Stars),
        ("lives", LifeManager.Instance.Lives),
        ("pickaxes", HiddenPuzzleManager.Picks),
        ("packs", PackInventory.Packs.Count(pack => !pack.isOpened)),
        ("cards", StampCollectionUserData.CollectedCards.Count + StampCollectionUserData.DuplicateCounts.Sum(card => card.Value)),
        ("card stars", -StampCollectionUserData.TotalSparksSpent),
    ];

    [Fact]
    public void Every_control_does_what_the_table_says()
    {
        var sections = new ConcurrentBag<(string, bool)>();
        // Names "A:x" and "A:y" both fall into group "A". Features run side by side, but the
        // screens of one feature run in turn, because they share the set of known controls.
        Parallel.ForEach(GameScreen.All.GroupBy(screen => screen.Name.Split(':')[0]), feature =>
        {
            var known = new HashSet<string>();
            // False sorts before true, so the screens that are awake come first and claim the
            // controls that they share with sleeping ones.
            foreach (var screen in feature.OrderBy(screen => screen.IsAsleep))
                sections.Add(($"{screen.Name}\n{string.Concat(Press(screen, known).Select(line => $"  {line}\n"))}", screen.IsAsleep));
        });
        WrittenTable.Check("Controls.txt", sections);
    }

    static List<string> Press(GameScreen screen, HashSet<string> known)
    {
        var lines = new List<string>();
        var stage = screen.Start();
        // Read before the screen opens, so that IsBack can tell later whether the game stands
        // again where Open can be called.
        var (below, kindsBelow) = (PlaceOf(), KindsOf(stage));
        screen.Open(stage);
        var shown = LookOf(stage.Seconds(screen.Seconds));
        var (opensAnew, isStill) = (PlaceOf() != below, true);
        // On a window each kind is kept; elsewhere Add returns false for a kind already pressed on
        // the same front. Places 0 and Count - 1 give 0 and 4 for five that are alike, and
        // Distinct leaves a single 0 for one alone.
        var controls = stage.Pressables.GroupBy(KindOf)
            .Where(alike => QVModal.OpenModals is not [] || known.Add($"{Front.Name} {alike.Key}"))
            .SelectMany(alike => new[] { 0, alike.Count() - 1 }.Distinct().Select(place => (alike.Key, place)));
        // ToList settles the choice before the first tap, because the query reads Front and fills
        // the known set while it runs.
        foreach (var (kind, place) in controls.ToList())
        {
            if (!isStill)
            {
                stage.Expect("").Dispose();
                stage = screen.Show();
            }
            // Looked up anew by kind and place, since the nodes of an earlier stage are of no use
            // after a new start.
            var control = stage.Pressables.Where(control => KindOf(control) == kind).ElementAt(place);
            lines.Add($"{(control.Name.Length > 0 ? control.Name : control.GetBelow<Label>()!.Text)}: {OutcomeOf(stage, control)}");
            isStill = IsBack(control);
        }
        stage.Expect("").Dispose();
        return lines;

        // Most of what a press does can be taken back, which is quicker than a new game.
        bool IsBack(Node pressed)
        {
            // A game that has quit or is minimised does not count as back; otherwise an unchanged
            // look needs no further step.
            if (IsOver() || LookOf(stage) == shown)
                return !IsOver();
            if (pressed.Get<Toggle>() is not null)
                return LookOf(stage.Tap(pressed).Seconds(0.5)) == shown;
            // Escape is pressed only away from the place below, where it would act on something
            // other than the opened screen.
            if (PlaceOf() != below && LookOf(stage.Press(Key.Escape).Seconds(0.5)) == shown)
                return true;
            // Opening once more needs the ground on which Open first ran: the same place, with no
            // kind of control missing. Kinds that are new there do no harm.
            if (!opensAnew || IsOver() || PlaceOf() != below || kindsBelow.Except(KindsOf(stage)).Any())
                return false;
            try
            {
                screen.Open(stage);
            }
            catch (InvalidOperationException)
            {
                return false; // The way to it is another one now.
            }
            return LookOf(stage.Seconds(screen.Seconds)) == shown;
        }

        bool IsOver() => stage.Game.HasQuit || stage.Host.IsMinimized;
    }

    /// <summary>
    /// Notes the state, taps, waits for any fade to end and lists the differences. Only when that
    /// list is empty does it name the first new graphic, or else give "-".
    /// </summary>
    static string OutcomeOf(Stage stage, Node control)
    {
        var (front, texts, goods, pages, parts) =
            (Front, stage.Texts.ToHashSet(), Goods, stage.Host.OpenedAddresses.Count, Find.Nodes().ToHashSet());
        Rng.Shared.Seed(1); // What was rolled before must not matter.
        stage.Tap(control).Seconds(1).Until(() => Find.First<Fader>() is null).Seconds(0.3);
        // On a new front all its texts count, on the same one only those that were not there
        // before the tap.
        var said = TextsOf(stage, inFront: Front != front).Where(text => Front != front || !texts.Contains(text)).ToList();
        // Of the texts it takes the first that holds a word, then the first price, then each new
        // toast; Union drops what is said twice. The sort is stable, so a window's title stays
        // ahead of its other words. Goods get a sign, as in "coins +5" or "coins -3".
        List<string> outcome =
        [
            .. When(stage.Game.HasQuit, "the game ends"),
            .. When(stage.Host.IsMinimized, "the game is minimised"),
            .. When(stage.Host.TakesText, "takes text"),
            .. stage.Host.OpenedAddresses.Skip(pages).Select(address => Path.GetFileName(address)),
            .. When(Front != front, Front.Name),
            .. When(control.Get<Toggle>() is not null, control.Get<Toggle>()?.IsOn == true ? "on" : "off"),
            .. said.OrderBy(text => !Word().IsMatch(text)).Take(1)
                .Union(said.Where(text => text.StartsWith('$')).Take(1))
                .Union(Toasts().Except(texts))
                .Select(text => $"\"{text.ReplaceLineEndings(" ")}\""),
            .. from pair in Goods.Zip(goods)
               where pair.First != pair.Second
               select $"{pair.First.Name} {pair.First.Amount - pair.Second.Amount:+0;-0}",
        ];
        var fresh = Find.Nodes().FirstOrDefault(node => node.Get<Graphic>() is not null and not Particles && !parts.Contains(node));
        return outcome is [] ? fresh?.Name ?? "-" : string.Join(", ", outcome);

        // Read from their own node, because Front never leads to the toasts.
        static IEnumerable<string> Toasts() =>
            Find.Named("Toasts") is { } toasts ? Find.Below<IReadable>(toasts).Select(toast => toast.ReadableText) : [];

        // The text is worked out even if the condition is false, so an argument must not fail
        // then; hence the "?." on the toggle.
        static IEnumerable<string> When(bool isSo, string what) => isSo ? [what] : [];
    }

    /// <summary>
    /// Includes the goods, so a press that spends or earns something leads to another place even if
    /// the window stays.
    /// </summary>
    static string PlaceOf() =>
        string.Join(' ', [Scenes.Active.Name, Front.Name, TicksBelow(Front), .. Goods.Select(goods => $"{goods}")]);

    /// <summary>
    /// Names the parents of the ticks, so that a changed choice shows although no text differs.
    /// </summary>
    static string TicksBelow(Node node) =>
        string.Join(' ', Find.Tree(node).Where(part => part.Name == "Tick").Select(tick => tick.Parent!.Name));

    /// <summary>
    /// Texts without a word, such as "12", are left out; amounts that matter are in PlaceOf
    /// already.
    /// </summary>
    static string LookOf(Stage stage) =>
        string.Join(' ', [PlaceOf(), .. KindsOf(stage), .. TextsOf(stage, inFront: true).Where(text => Word().IsMatch(text))]);

    static List<string> KindsOf(Stage stage) => [.. stage.Pressables.Select(KindOf).Distinct()];

    /// <summary>
    /// "Tile 12" with one label becomes "Tile # 1". In a layout group of more than 10 children the
    /// name is dropped, so rows with equally many labels are one kind.
    /// </summary>
    static string KindOf(Node control)
    {
        var isOfLongList = control.Parent is { Children.Count: > 10 } list && list.Get<LayoutGroup>() is not null;
        return $"{(isOfLongList ? "" : Number().Replace(control.Name, "#"))} {Find.Below<Label>(control).Count()}";
    }

    /// <summary>What can be read, a window's title first, without what changes by itself.</summary>
    static IEnumerable<string> TextsOf(Stage stage, bool inFront)
    {
        var texts = stage.Texts.Where(text => !Moving().IsMatch(text));
        if (!inFront)
            return texts;
        // Compares what is written, not the nodes, so a text behind the front passes if the front
        // shows the same words.
        var front = Find.Below<IReadable>(Front).Select(part => part.ReadableText).ToHashSet();
        // The title compares as false and so sorts first; without a window each text compares as
        // true and the order stays.
        return texts.Where(front.Contains).OrderBy(text => text != (Front.Get<QVWindow>()?.CardTitle as IReadable)?.ReadableText);
    }

    [GeneratedRegex(@"\d+")]
    private static partial Regex Number();

    /// <summary>
    /// Three letters or combining marks in a row: "Play" is a word, "OK" and "x2" are not.
    /// </summary>
    [GeneratedRegex(@"[\p{L}\p{M}]{3}")]
    private static partial Regex Word();

    /// <summary>Times, dots that count, and names that the game makes up.</summary>
    [GeneratedRegex(@"^Loading|\d ?[dhms:]( |\d|$)|^\p{Lu}\p{Ll}+\p{Lu}\p{Ll}+\d+$")]
    internal static partial Regex Moving();
}
