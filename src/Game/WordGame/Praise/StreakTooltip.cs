namespace Kestrane.Game.WordGame.Praise;

/// <summary>Says for a moment what the streak is.</summary>
public sealed class StreakTooltip : Component
{
    FadeGroup tooltipMessage = null!;

    /// <summary>Begins anew each time.</summary>
    public void ShowTooltip()
    {
        tooltipMessage.Alpha = 0;
        tooltipMessage.FadeTo(1, 0.3).Named("tooltip").Then(() => tooltipMessage.FadeTo(0, 0.3).Delay(2).Named("tooltip"));
    }

    protected override void OnCreated()
    {
        tooltipMessage = Node.Add(new FadeGroup { Alpha = 0, BlocksTouches = false });
        var plate = Node.Plate(Plates.Toast, Fill()).Node;
        plate.Text("Words that you found without a mistake", Fill(10), 40, Palette.White, lines: 2);
    }
}
