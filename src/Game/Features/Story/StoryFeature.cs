using Kestrane.Game.Core.Hooks;
using Kestrane.Game.Core.Player.Providers;
using Kestrane.Game.Core.Player.Rewards;
using Kestrane.Game.Core.Start.Bundles.Packs;
using Kestrane.Game.Features.Story.Playback.Packs;
using Kestrane.Game.Features.Story.Rooms;
using Kestrane.Game.Features.Story.Shell;
using Kestrane.Game.Features.Story.Shell.Levels;
using Kestrane.Game.Features.Story.Shell.Screens;
using Kestrane.Game.Features.Story.Shell.Tutorial;

namespace Kestrane.Game.Features.Story;

/// <summary>Story mode: word levels earn the stars that restore Quillmere Inn and carry its story on.</summary>
sealed class StoryFeature : Feature
{
    static readonly HomeEntry entry = new("Story", "Story/Inn", Side.Left, () => GameServices.SceneLoader?.LoadStoryScene())
    {
        Skin = StoryPopup.Theme.Ribbon,
        Badge = () => IsWorthAVisit ? "!" : "",
    };

    public override HomeEntry HomeEntry => entry;

    static bool IsWorthAVisit =>
        !TutorialProgress.HasPlayedFirstGame() || StoryModeSceneLoader.IsReturningFromGame()
            || RoomManager.Instance.CanAffordNextTask() || Feature.All.Any(HoldsSomethingInTheRoom);

    // Such as pickaxes: what has no entry of its own at home is not seen there.
    static bool HoldsSomethingInTheRoom(Feature feature) =>
        feature is { HomeEntry: null, RoomEntry.Entry: { } entry } && entry.IsShown() && entry.Badge().Length > 0;

    public override void OnInstalled()
    {
        Scenes.Register(StoryScene.Name, StoryScene.Build);
        GameServices.RegisterSceneLoader(new StoryModeSceneLoader());
        GameServices.RegisterAudioSettings(new DefaultAudioSettingsProvider());
        RewardHelper.RegisterGrantHandler(RewardVocabulary.Stars, (reward, _) => StarManager.Instance.AddStars(reward.amount));
        RewardHelper.RegisterStoryIcons(StoryAssetProvider.LoadUISprite);
        OnDemandPackManager.Rooms = new StoryRooms();
        StoryModeShopListener.Register();
        StoryCurtain.Register();
    }

    // Lives and stars that were read any earlier would stay in the device's preferences for the whole run.
    public override void OnSavesLoaded()
    {
        GameServices.RegisterLevelProgress(LevelProgressManager.Instance);
        StoryReports.Start();
    }

    public override void OnGameScreenOpened(Node screen)
    {
        StoryLevel.Attach(screen);
        // Home tells whether a task can be paid, and events tell of the last episode.
        foreach (var pack in RoomManager.GetReachedRooms().Select(StoryAssetProvider.GetPackIndexForRoom).Distinct())
            OnDemandPackManager.DownloadStoryPackBundle(pack);
    }

    public override void OnLevelStarted(LevelStart start) => StoryLevel.Start(start.Index + 1);

    public override void OnLevelWon(LevelWin win) => StoryLevel.Win(win, entry);

    public override bool TakePlayerBack() => StoryLevel.TryReturn();
}
