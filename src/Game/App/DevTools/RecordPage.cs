using Kestrane.Services;

namespace Kestrane.Game.App.DevTools;

/// <summary>Shows what passed between the game and its services, the newest first, with all fields.</summary>
static class RecordPage
{
    public static IEnumerable<SheetItem> Build(Node list, IEnumerable<ServiceRecord> records)
    {
        foreach (var record in records)
        {
            var line = list.Plate(SheetParts.Line, Top());
            line.Node.Add(new StackLayout
            {
                IsVertical = true,
                Widths = Sizing.Fill,
                Heights = Sizing.Preferred,
                Padding = new(24, 12, 24, 16),
            });
            line.Node.Add(new FitContent { Height = true });
            line.Node.Print($"{record.Time:HH:mm:ss}  {record.Service}  {record.Name}", Top(), Skin.Gold.Top);
            var fields = string.Join("\n", record.Fields.Select(field => $"{field.Name}: {field.Value}"));
            line.Node.Print(fields, Top()).MinSize = SheetParts.TextSize; // A long word is broken rather than all made small.
            yield return new(line, () => GameInstance.Current.Host.Clipboard = $"{record}");
        }
    }
}
