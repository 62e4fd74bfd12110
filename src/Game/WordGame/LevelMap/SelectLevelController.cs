using System.Numerics;
using Kestrane.Game.Core.Manager;
using Kestrane.Game.Core.Progress;
using Kestrane.Game.Core.Social;

namespace Kestrane.Game.WordGame.LevelMap;

/// <summary>All levels along one winding path, with the player's friends on theirs.</summary>
sealed class SelectLevelController : BaseController<SelectLevelController>
{
    const int Columns = 4;
    const float Pitch = 240;
    const float RowHeight = 260;
    const float RowMiddle = -30;

    static readonly PerGame<int?> firstShown = new(() => null);
    static readonly Plate path = Plate.Flat(0xFFFFE9C0);
    static readonly Plate pathAhead = Plate.Flat(0xFF6E5FA0);

    RecycledRows rows = null!;
    int levelCount;

    public static void Build(Node root) => new Node("Levels", root).Add<SelectLevelController>();

    /// <summary>Opens the map at the first level of a world, or at the player's own level if it lies in that world.</summary>
    public static void Open(int firstOfWorld)
    {
        firstShown.Value = firstOfWorld == Worlds.LevelsOf(Worlds.Unlocked).First ? null : firstOfWorld;
        CUtils.LoadScene(5);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        levelCount = Worlds.LevelCount;
        var page = MapScreen.Build(this, "Levels", back: () => CUtils.LoadScene(3));
        var panel = page.Plate(Plates.Panel, at => at.Fill(top: 200, bottom: 30)).Node;
        (panel.AnchorMin, panel.AnchorMax, panel.SizeDelta) = (new(0.5f, 0), new(0.5f, 1), panel.SizeDelta with { X = 1020 });
        var view = panel.Part("Map", Fill(10)).Add<ScrollView>();
        rows = view.Node.Add(new RecycledRows((levelCount + Columns - 1) / Columns, RowHeight, BuildRow));
        AddFriends(view.Content.Part("Friends", Top()));
    }

    protected override void OnStart()
    {
        base.OnStart();
        rows.Centre((firstShown.Value ?? Prefs.UnlockedLevel) / Columns);
    }

    // Every second row runs backwards, so that the path never jumps.
    static float XOf(int level) => (level % Columns - (Columns - 1) / 2f) * Pitch * (level / Columns % 2 == 0 ? 1 : -1);

    static void AddFriends(Node map)
    {
        var markers = Enumerable.Range(0, CommonConst.TOTAL_LEVELS)
            .Select(level => map.Part("Marker", Top(level / Columns * RowHeight + 66, right: XOf(level) + 50)));
        map.Add(new FriendAvatars([.. markers]));
    }

    void BuildRow(Node row, int index)
    {
        var levels = Enumerable.Range(index * Columns, Math.Min(Columns, levelCount - index * Columns)).ToList();
        levels.ForEach(level => AddPath(row, level));
        levels.ForEach(level => AddLevel(row, level));
    }

    /// <summary>Stepping stones from the level before.</summary>
    static void AddPath(Node row, int level)
    {
        if (level == 0)
            return;
        var from = new Vector2(XOf(level - 1), level % Columns == 0 ? RowMiddle + RowHeight : RowMiddle);
        foreach (var part in (float[])[0.43f, 0.57f])
        {
            var point = Vector2.Lerp(from, new(XOf(level), RowMiddle), part);
            row.Plate(level <= Prefs.UnlockedLevel ? path : pathAhead, Middle(point.X, point.Y), (20, 20)).CatchesTouches = false;
        }
    }

    static void AddLevel(Node row, int level)
    {
        var isNext = level == Prefs.UnlockedLevel;
        var skin = isNext ? Skin.Gold : Skin.Green;
        var button = row.Button(skin, $"{level + 1}", Middle(XOf(level), RowMiddle), () => Play(level), 168, 160);
        button.Interactable = level <= Prefs.UnlockedLevel;
        if (isNext)
            button.Node.Pulse(1.08f);
    }

    static void Play(int level)
    {
        MainController.SkipHomeScreenOnLoad = true;
        if (level < Prefs.UnlockedLevel)
            ReplayedLevel.StartInNextScene(level);
        Fader.Load(SceneNames.Game);
    }
}
