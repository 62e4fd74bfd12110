using Kestrane.Game.Features.Story.Rooms;
using Kestrane.Game.Features.Story.Rooms.Scenery;
using Kestrane.Game.Features.Story.Shell.Levels;

namespace Kestrane.Game.Features.Story.Shell.Screens;

/// <summary>Names the level that is about to start, and lets the player take boosters along.</summary>
/// <param name="room">Whose picture it shows; null for none.</param>
sealed class PreGameBoosterPopup(RoomData? room) : StoryPopup, IPreGameLevelPopup
{
    public const int MIN_BOOSTER_LEVEL = 6;

    readonly List<BoosterUIDisplay> cards = [];
    int levelNumber;

    public bool WasCanceled { get; private set; } = true;

    public void Show(int levelNumber)
    {
        this.levelNumber = levelNumber;
        Open();
    }

    protected override void OnCreated()
    {
        var card = Sheet($"LEVEL {levelNumber}", (920, 1280));
        var snapshot = card.RoomSnapshot(room?.LoadCurrentPicture(), Top(116), (820, 360));
        snapshot.Icon(room?.LoadBadge(), BottomRight(-18, -24), 150);
        card.Heading("Find all the words!", Top(500), 58);
        card.Text("Use no hints to earn three stars.", Top(574), 40, Palette.Ink.Fade(0.75f));

        var isLocked = levelNumber < MIN_BOOSTER_LEVEL;
        foreach (var (place, type) in PreGameBoosterApplier.Types.Index())
            cards.Add(card.Part($"{type}", Top(656, right: (place - 1) * 280), (260, 370))
                .Add(new BoosterUIDisplay(type, isLocked)));
        card.Button(Skin.Gold, "Start", Bottom(46), OnStartClicked, 600, 170).Node.Name = "StartLevel";
    }

    void OnStartClicked()
    {
        Log.Info("[PreGameBoosterPopup] OnStartClicked called!");
        WasCanceled = false;
        foreach (var card in cards.Where(card => card.IsToggled))
            PreGameBoosterApplier.Select(card.Type);
        CloseWindow();
    }
}
