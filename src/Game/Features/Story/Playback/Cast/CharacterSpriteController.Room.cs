using System.Numerics;
using SkiaSharp;

namespace Kestrane.Game.Features.Story.Playback.Cast;

// Between episodes the cast of the last one stands in the room, and the heroine carries the button of the next task.
public sealed partial class CharacterSpriteController
{
    public const string Heroine = "emma";

    // The heroine's button stands above her head, and keeps clear of the event buttons with her.
    const float BubbleRoom = 232, BubbleGap = 22;

    // How far from the middle of the room it may stand.
    const float BubbleReach = 360;

    // A wide window shows the room smaller, but the button keeps its size.
    const float WideButtonScale = 1.5f;

    // It may come closer to the event buttons than people do.
    const float EntryMarginX = 54, EntryMarginY = 30;

    Node? taskButton;
    TaskBubble? bubble;
    bool waitsForPack;

    public bool UsingRoomContainer { get; private set; }

    public bool TaskButtonsEnabled { get; private set; } = true;

    /// <summary>Null while the heroine is not in the room.</summary>
    public Node? TaskButton => taskButton.IsAlive() ? taskButton : null;

    /// <summary>Whether the heroine's button is a plain hammer, as in a scene that has no speech bubble for it.</summary>
    public bool UsesPlainTaskButton
    {
        get;
        set
        {
            field = value;
            RemovePlayButton();
            RefreshTaskButton();
        }
    }

    public void UseStoryContainer()
    {
        TaskButtonsEnabled = false;
        UseContainer(isRoom: false);
    }

    public void UseRoomContainer() => UseContainer(isRoom: true);

    public void SaveCharacterStates() => PersistedCast.Save([.. Characters.OfType<IsometricCharacter>()]);

    /// <summary>Brings back the stored cast. It does not save, so somebody whose pack is missing is not forgotten.</summary>
    public void LoadPersistedCharacters()
    {
        ClearAllCharacters();
        waitsForPack = false;
        foreach (var (id, position, emotion, _) in PersistedCast.Load())
        {
            if (HasIsometricSprites(id) && TrySpawnIsometric(id, position, emotion))
            {
                Log.Info($"[CharacterSprite] Restored {id} at {position} ({emotion})");
                continue;
            }
            waitsForPack = true;
            Log.Warning($"[CharacterSprite] Persisted character {id} has no isometric sprites loaded yet; "
                + "will retry after story pack loads");
        }
    }

    public void RefreshRoomSafePositions()
    {
        var standing = Characters.Where(one => !one.IsWalking)
            .OrderBy(one => one.CurrentPosition.AnchoredPosition.X)
            .ThenBy(one => one.CharacterId, StringComparer.Ordinal).ToList();
        if (!UsingRoomContainer || standing.Count == 0)
            return;
        var places = RoomPlacement.Arrange(
            standing.ConvertAll(one =>
                Bounds(one.Node, one.CurrentPosition.AnchoredPosition, above: one.CharacterId == Heroine ? BubbleRoom : 0)),
            Bounds(roomContainer, Vector2.Zero),
            room?.GetActiveHomeEventObstacleRects(roomContainer) ?? []);
        foreach (var (one, x) in standing.Zip(places))
            one.Node.Position = one.Node.Position with { X = x };

        static SKRect Bounds(Node node, Vector2 at, float above = 0) =>
            SKRect.Create(at.X + node.Min.X, at.Y + node.Min.Y, node.Width, node.Height + above);
    }

    /// <summary>Gives the heroine her button while she is in the room and there is anything left to do.</summary>
    public void RefreshTaskButton()
    {
        if (!UsingRoomContainer || !TaskButtonsEnabled || room?.IsCurrentRoomCompletedWithNoNext() == true)
            RemovePlayButton();
        else if (TaskButton is null && this[Heroine] is { } heroine)
            taskButton = CreatePlayButtonForCharacter(heroine);
        bubble.OrNull()?.Show(room?.NextTaskDescription, room?.GetNextTaskStarCost() ?? -1, room?.CanAffordNextTask() == true);
    }

    public void HideTaskButtons()
    {
        TaskButtonsEnabled = false;
        RefreshTaskButton();
    }

    public void ShowTaskButtons()
    {
        TaskButtonsEnabled = true;
        RefreshTaskButton();
    }

    protected override void OnLateUpdate()
    {
        if (TaskButton is not { Parent: { } heroine } button)
            return;
        var scale = Screen.IsLandscape ? WideButtonScale : 1;
        button.Scale = new(scale);
        // Above somebody at the window's edge or beside an event button it stands a little aside.
        var (x, half) = (heroine.Position.X, button.Width * scale / 2 - EntryMarginX);
        var bounds = SKRect.Create(x, heroine.Position.Y + heroine.Height + BubbleGap, 0, button.Height * scale);
        bounds.Inflate(half, -EntryMarginY);
        var reach = new SKRect(-BubbleReach - half, 0, BubbleReach + half, 0);
        var aside = RoomPlacement.Arrange([bounds], reach, room?.GetActiveHomeEventObstacleRects(roomContainer) ?? [])[0] - x;
        button.Position = button.Position with { X = aside };
        bubble.OrNull()?.PointTo(-aside / scale);
    }

    Node CreatePlayButtonForCharacter(CharacterSpriteInstance character)
    {
        character.Node.BringToFront();
        var holder = character.Node.Part("TaskButton", at => at.At(0.5f, 1, 0, BubbleGap).Pivot = new(0.5f, 0), (320, 214));
        if (UsesPlainTaskButton)
            holder.RoundButton("Icons/Hammer", Bottom(), OnTaskButtonClicked, 120, Plate.Round(Skin.Gold)).Guard(TapGuard.Buying)
                .HasNavigation = false;
        else
            bubble = holder.Part("Task bubble", Fill()).Add(new TaskBubble(OnTaskButtonClicked));
        return holder;
    }

    void OnTaskButtonClicked()
    {
        HideTaskButtons();
        if (room?.RenovateNextTask() != true)
            ShowTaskButtons();
    }

    void RemovePlayButton()
    {
        if (TaskButton is { } button)
            FadeAway(button);
        (taskButton, bubble) = (null, null);
    }

    void UseContainer(bool isRoom)
    {
        if (UsingRoomContainer == isRoom)
            return;
        UsingRoomContainer = isRoom;
        foreach (var character in Characters)
        {
            character.Node.SetParent(ActiveContainer);
            character.Node.Position = character.CurrentPosition.AnchoredPosition;
        }
        RefreshRoomSafePositions();
        RefreshTaskButton();
    }

    void OnStoryPackLoaded(string name)
    {
        if (!waitsForPack || !UsingRoomContainer)
            return;
        Log.Info($"[CharacterSprite] Story pack loaded: {name}, retrying persisted room characters...");
        LoadPersistedCharacters();
        RefreshTaskButton();
    }
}
