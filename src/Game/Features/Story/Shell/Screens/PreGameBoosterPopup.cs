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
        ToastController.Leave(); // It would lie on the star rule.
        var (goal, choice) = Sheets($"LEVEL {levelNumber}", 600, 640);
        var snapshot = goal.RoomSnapshot(room?.LoadCurrentPicture(), Top(4), (820, 440));
        snapshot.Icon(room?.LoadBadge(), BottomRight(-18, -24), 150);
        goal.Heading("Find all the words!", Top(470), 58);
        goal.Text("Three stars without hint, hand or wand.", Top(544), 40, Palette.Ink.Fade(0.75f));

        var isLocked = levelNumber < MIN_BOOSTER_LEVEL;
        foreach (var (place, type) in PreGameBoosterApplier.Types.Index())
        {
            var card = choice.Part($"{type}", Top(10, right: (place - 1) * 282), (268, 410));
            cards.Add(card.Add(new BoosterUIDisplay(type, isLocked)));
        }
        choice.Button(Skin.Gold, "Start", Bottom(), OnStartClicked, 600, 170).Node.Name = "StartLevel";
        OnClosed.Add(OnCloseClicked);
    }

    // However the popup was closed: by its cross, the back key or a touch beside it.
    void OnCloseClicked()
    {
        if (WasCanceled)
            Log.Info("[PreGameBoosterPopup] OnCloseClicked called!");
    }

    void OnStartClicked()
    {
        Log.Info("[PreGameBoosterPopup] OnStartClicked called!");
        WasCanceled = false;
        SaveTransaction.Run(() =>
        {
            foreach (var card in cards.Where(card => card.IsToggled))
                PreGameBoosterApplier.Select(card.Type);
        });
        CloseWindow();
    }
}
