namespace Kestrane.Game.Ui.Toasts;

/// <summary>Says where toasts come to rest in a scene, as a part of the height, if not at their usual place.</summary>
public sealed class ToastHeight(float height) : Component
{
    public float Height => height;
}
