namespace Kestrane.Game.Features.DailyCheckIn.Screens;

/// <summary>A reward with its amount.</summary>
public sealed class RewardScreenItem : Component
{
    public void Setup(string rewardIcon, int amount)
    {
        var plate = Node.Plate(Plates.Inset, Fill()).Node;
        plate.Picture(rewardIcon, Top(40), 200);
        plate.Text($"+{amount:N0}", Bottom(30), 72, Palette.Bronze);
    }
}
