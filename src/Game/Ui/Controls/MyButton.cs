namespace Kestrane.Game.Ui.Controls;

/// <summary>What a button does wherever it stands; it belongs on the button's object.</summary>
public abstract class MyButton : Component
{
    protected override void OnStart() => Node.Get<Button>()?.OnClick.Add(OnButtonClick, this);

    protected abstract void OnButtonClick();
}
