using System.Numerics;
using Kestrane.Game.Core.Play.Levels;
using Kestrane.Game.Core.Start.Configuration;
using Kestrane.Game.WordGame.Help;
using Kestrane.Game.WordGame.Praise;
using SkiaSharp;

namespace Kestrane.Game.WordGame.Board;

/// <summary>The board: a row for each answer of the level.</summary>
public sealed partial class WordRegion : StrictSingleton<WordRegion>
{
    const float LargestCell = 150;
    const float LargestGap = 0.4f;
    const float LeastGain = 1.12f;
    const float Margin = 22;
    const double RowPopStep = 0.025;

    readonly List<LineWord> lines = [];
    Node panel = null!;

    public WordRegion() => AutoFlagDDOL = false;

    public required GameLook Look { get; init; }

    public required FlyLayer FlyLayer { get; init; }

    public required ErrorMessageToast ErrorMessageToast { get; init; }

    public GameLevel GameLevel { get; private set; } = new();

    /// <summary>All rows, column by column from top to bottom; the header comes last.</summary>
    public IReadOnlyList<LineWord> Lines => lines;

    /// <summary>The header, if there is one.</summary>
    public LineWord? MainWordLine => lines.Find(line => line.IsHeader);

    /// <summary>The time since the player last made progress.</summary>
    public TimeSpan ClueTimer { get; private set; }

    IEnumerable<LineWord> LinesFromTop => lines.OrderByDescending(line => line.Node.Position.Y);

    static bool Is2026 => ExperimentHelper.IsUpdate2026Enabled();

    /// <summary>
    /// Lays out a level and restores its progress. The 2026 interface puts the word with all letters above the others.
    /// </summary>
    public void Load(GameLevel gameLevel)
    {
        ResetForLoadingDailyChallenge();
        GameLevel = gameLevel;
        validWords = [.. GameLevel.Split(gameLevel.validWords.ToUpperInvariant())];
        BuildLines();
        Arrange();
        foreach (var (place, line) in LinesFromTop.Index())
            line.Node.PopIn(place * RowPopStep);
        Compliment.Instance.NewLevel();
        RestoreLevelProgress();
        FillUpPreviouslyAnsweredWords(GetFoundLevelWords());
        MainController.Instance.OnFillUpPreviouslyAnsweredWordsComplete();
        FillUpPreviouslyUsedHints();
        StartTracking();
        if (!Played.IsWon)
            CheckGameComplete();
    }

    /// <summary>Colours the panel to suit the background.</summary>
    public void SetTone(SKColor tone) => panel.Get<Image>()!.Painting = GameLook.Panel(tone);

    /// <summary>Clears the board for another level.</summary>
    public void ResetForLoadingDailyChallenge()
    {
        Preview.ClearText();
        panel.DestroyChildren();
        lines.Clear();
        foundExtraWords.Clear();
        isComplete = false;
        ClueTimer = TimeSpan.Zero;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        panel = Node.Part("Panel", Middle()).Add<Image>().Node;
        HandBoosterController.OnCellRevealed.Add(OnHandBoosterCellRevealed, this);
    }

    protected override void OnUpdate() => ClueTimer += TimeSpan.FromSeconds(Time.Delta);

    protected override void OnResized() => Arrange();

    static string Sorted(string word) => string.Concat(word.ToLowerInvariant().Order());

    void BuildLines()
    {
        var answers = GameLevel.Split(GameLevel.answers).ToList();
        string? header = null;
        if (Is2026 && GameLevel.levelNumber > 0)
        {
            header = answers.Find(answer => Sorted(answer) == Sorted(GameLevel.word));
            answers = [.. answers.Where(answer => answer != header).OrderBy(answer => answer.Length)];
        }
        foreach (var answer in answers)
            AddLine(answer, isHeader: false);
        if (header is not null)
            AddLine(header, isHeader: true);
    }

    void AddLine(string answer, bool isHeader) =>
        lines.Add(panel.Part(answer, Middle()).Add(new LineWord
        {
            Answer = answer.ToUpperInvariant(),
            IsHeader = isHeader,
            Look = Look,
            FlyLayer = FlyLayer,
        }));

    // Few words would fill the room with huge cells or huge gaps: the board then takes less of it.
    void Arrange()
    {
        if (lines.Count == 0)
            return;
        var room = Node.Size - new Vector2(2 * Margin);
        var layout = LayOut(room);
        var scale = Math.Min(1, LargestCell / layout.CellSize);
        var gap = LargestGap * layout.CellSize;
        room.X -= Math.Max(0, layout.Places.Min(place => place.X) - gap) * 2;
        room.Y -= Math.Max(0, layout.Gap - gap) * (layout.AllRows + 1);
        layout = LayOut(room *= scale);
        panel.Size = room + new Vector2(2 * Margin);
        foreach (var line in lines)
            line.SetLineWidth(layout.CellSize, isCentred: line.IsHeader || layout.NumCol == 1);

        var shift = layout.NumCol == 1 ? 0 : ShiftToMiddle(layout, room.X);
        foreach (var (place, line) in lines.Index())
        {
            var middle = layout.Places[place] + new Vector2(Margin) + line.Node.Size / 2;
            line.Node.At(0, 0, middle.X + (line.IsHeader ? 0 : shift), middle.Y).Pivot = new(0.5f);
        }
    }

    // The plates are narrower than the room that the layout gives to their rows: both margins get half of what is left.
    float ShiftToMiddle(BoardLayout layout, float width)
    {
        var plates = lines.Index()
            .Where(static row => !row.Item.IsHeader)
            .Select(row => (Left: layout.Places[row.Index].X + row.Item.Backing.Position.X, row.Item.Backing.Width))
            .ToList();
        return (width - plates.Min(plate => plate.Left) - plates.Max(plate => plate.Left + plate.Width)) / 2;
    }

    // Where the board has height to spare, fewer columns may give larger cells.
    BoardLayout LayOut(Vector2 size)
    {
        int[] lengths = [.. lines.Where(line => !line.IsHeader).Select(line => line.CellCount)];
        var header = MainWordLine?.CellCount ?? 0;
        var room = new BoardRoom(size, Is2026 ? 0.12f : 0.08f, Is2026 && DeviceInfo.IsDeviceTablet ? 4 : 3);
        var layout = new BoardLayout(lengths, header, room);
        while (layout.NumCol > 1)
        {
            var slimmer = new BoardLayout(lengths, header, room with { MostColumns = layout.NumCol - 1 });
            if (slimmer.CellSize < layout.CellSize * LeastGain)
                break;
            layout = slimmer;
        }
        return layout;
    }
}
