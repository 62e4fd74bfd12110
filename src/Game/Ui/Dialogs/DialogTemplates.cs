using System.Reflection;

namespace Kestrane.Game.Ui.Dialogs;

/// <summary>What makes the dialog of each type, gathered from all classes that have a <see cref="DialogSlotAttribute"/>.</summary>
static class DialogTemplates
{
    static readonly Lazy<(DialogSlotAttribute Slot, Type Type)[]> all = new(() =>
        [.. from type in typeof(Dialog).Assembly.GetTypes()
            where type.IsSubclassOf(typeof(Dialog))
            from slot in type.GetCustomAttributes<DialogSlotAttribute>()
            select (slot, type)]);

    /// <summary>One place for each type; those of dialogs that do not exist are empty.</summary>
    public static Func<Dialog>?[] Gather(bool rebranded)
    {
        var templates = new Func<Dialog>?[Enum.GetValues<DialogType>().Length];
        foreach (var (slot, type) in all.Value.Where(dialog => dialog.Slot.IsRebranded == rebranded))
            templates[(int)slot.Type] = () => (Dialog)Activator.CreateInstance(type, nonPublic: true)!;
        return templates;
    }
}
