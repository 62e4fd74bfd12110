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
