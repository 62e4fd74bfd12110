namespace Kestrane.Game.Core.Events.LiveEvents.Screens;

/// <summary>Lets what rises behind an event's ribbon grow into the sky above the header.</summary>
sealed class CrestFit(Node crest, Node header) : LayoutRule
{
    const float GreatestHeight = 480;
    const float ShareOfSky = 0.75f;

    protected override void Arrange()
    {
        var spareSky = Math.Max(0, -header.Position.Y);
        crest.Scale = new(Math.Min(GreatestHeight, crest.Height + spareSky * ShareOfSky) / crest.Height);
    }
}
