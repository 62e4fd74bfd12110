namespace Kestrane.Game.Features.Story.Shell.Screens;

/// <summary>A window with one layout for tall views and one for wide ones. It is built anew when the view turns.</summary>
abstract class TurningPopup : StoryPopup
{
    protected bool IsWide { get; private set; }

    protected abstract void Build();

    protected override void OnCreated()
    {
        IsWide = Screen.IsLandscape;
        Build();
    }

    protected override void OnUpdate()
    {
        if (IsWide == Screen.IsLandscape || !FinishedOpen)
            return;
        WindowRect.DestroyChildren();
        WindowRect.Get<CardFit>()?.Destroy();
        OnCreated();
    }
}
