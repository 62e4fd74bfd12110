/*
 * Shows a message card whose OK button closes the dialog and then calls OnOk, if set.
 */
namespace Kestrane.Game.Dormant.Ui.Dialogs;

/// <summary>A message with one button.</summary>
[DialogSlot(DialogType.Ok)]
public class OkDialog : Dialog
{
    public Action? OnOk { get; set; }

    protected override void OnCreated() => MessageCard().Button(Skin.Gold, "OK", Bottom(60), OnOkClick, 380);

    protected virtual void OnOkClick()
    {
        // Closing comes first, so OnOk runs after the Close call.
        Close();
        OnOk?.Invoke();
    }
}
