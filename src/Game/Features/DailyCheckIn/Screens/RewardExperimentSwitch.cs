using Kestrane.Game.Core.Economy;
using Kestrane.Game.Core.Manager;

namespace Kestrane.Game.Features.DailyCheckIn.Screens;

/// <summary>
/// Chooses among the older entries to a daily reward, by look and economy variant. The new interface shows none of them: the
/// check-in takes their place.
/// </summary>
public sealed class RewardExperimentSwitch((Node Default, Node Test) classic, (Node Default, Node Test) rebranded) : Component
{
    public void SetDailyRewardVariant(int variant)
    {
        var (usual, test) = QVGameManager.Available && QVGameManager.Instance.IsRebrandingUI() ? rebranded : classic;
        (usual.ActiveSelf, test.ActiveSelf) = (variant != 1, variant == 1);
    }

    /// <summary>The action of the developers' entry: the check-in, or else the test variant's entry.</summary>
    public void OpenDailyCheckinPanel()
    {
        if (DailyCheckInManager.IsFeatureEnabled)
            DailyCheckInManager.OpenDailyCheckInDialog();
        else if (Game.Options.Development)
            rebranded.Test.Show();
    }

    protected override void OnCreated()
    {
        if (DailyCheckInManager.IsFeatureEnabled)
            Array.ForEach([classic.Default, classic.Test, rebranded.Default, rebranded.Test], entry => entry.Hide());
        else
            SetDailyRewardVariant(CurrencyController.EconomyVariant);
    }

    [GalleryPage("Daily reward entries", NeedsGame = true)]
    static void Page(Node page)
    {
        page.GetOrAdd<DialogController>();
        var entries = page.Add(new RewardExperimentSwitch((Entry(0), Entry(1)), (Entry(2), Entry(3))));
        page.Button(Skin.Violet, "Default", Top(300), () => entries.SetDailyRewardVariant(0));
        page.Button(Skin.Violet, "Test", Top(520), () => entries.SetDailyRewardVariant(1));
        page.Button(Skin.Gold, "Daily Rewards", Top(740), entries.OpenDailyCheckinPanel);

        Node Entry(int index) =>
            page.Picture(index % 2 == 0 ? "Icons/Gift" : "Icons/Chest", Top(60, index * 220 - 330), 180).Node;
    }
}
