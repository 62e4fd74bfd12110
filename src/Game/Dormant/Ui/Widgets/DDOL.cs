namespace Kestrane.Game.Dormant.Ui.Widgets;

/// <summary>Keeps its node across scenes. Of several with the same tag only the first stays.</summary>
public sealed class DDOL(string uniqueTag, bool destroyDuplicates = true) : Component
{
    protected override void OnStart()
    {
        if (!destroyDuplicates)
            Node.Persist();
        else if (uniqueTag.Length == 0)
            Log.Warning($"Forgot to define DDOL tag for {Node.Name}!");
        else if (Node.Tag != uniqueTag)
            Log.Warning($"Forgot to tag {Node.Name} with {uniqueTag}!");
        else if (Find.Nodes().Any(other => other != Node && other.Tag == uniqueTag))
            Node.Destroy();
        else
            Node.Persist();
    }
}
