namespace Kestrane.Game.Dormant.Core.Records.Statistics;

/// <summary>A value with its name below; without a name the value stands in the middle.</summary>
public sealed class StatBox : Component
{
    Label statName = null!;
    Label statValue = null!;

    public static StatBox Build(Node row)
    {
        var box = row.Plate(Plates.Inset, Middle(), (260, 170)).Node;
        return box.Add(new StatBox
        {
            statValue = box.Heading("", Middle(), 72),
            statName = box.Text("", Bottom(14), 36, Palette.Ink.Fade(0.7f)),
        });
    }

    public void Init(string name, string value)
    {
        (statName.Text, statValue.Text) = (name, value);
        statName.Node.ActiveSelf = name.Length > 0;
        statValue.Node.Position = new(0, name.Length > 0 ? 22 : 0);
        Node.Show();
    }
}
