namespace Kestrane.Game.Kit;

/// <summary>A count that asks for attention; nothing at 0.</summary>
public sealed class Badge : Component
{
    public required Label Label { get; init; }

    public int Count
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            Label.Text = value > 99 ? "99+" : value.ToString();
            Node.ActiveSelf = value > 0;
            Node.PopIn();
        }
    }
}

/// <summary>Builds badges.</summary>
public static class Badges
{
    public static Badge Badge(this Node parent, int count = 0, Place? place = null)
    {
        var plate = parent.Plate(Plates.Badge, place ?? TopRight(-8, -20), (56, 56)).Node;
        var label = plate.Text("", Middle(), 40, Palette.White);
        plate.Hide();
        var badge = plate.Add(new Badge { Label = label });
        badge.Count = count;
        return badge;
    }
}
