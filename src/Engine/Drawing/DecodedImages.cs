using Kestrane.Engine.Core;

namespace Kestrane.Engine.Drawing;

/// <summary>Keeps the memory that decoded pictures take within bounds.</summary>
sealed class DecodedImages
{
    const long Budget = 64 << 20;

    static readonly PerGame<DecodedImages> images = new(() => new());

    readonly List<EncodedImage> all = [];
    long bytes;

    public static DecodedImages Current => images.Value;

    public int Draws { get; private set; }

    public void Add(EncodedImage image)
    {
        lock (all)
        {
            all.Add(image);
            bytes += image.Bytes;
        }
    }

    public void Remove(EncodedImage image)
    {
        lock (all)
        {
            if (all.Remove(image))
                bytes -= image.Bytes;
        }
    }

    /// <summary>Called once for every drawn frame.</summary>
    public void Sweep()
    {
        Draws++;
        if (Draws % 60 != 0 || bytes <= Budget)
            return;
        lock (all)
            all.RemoveAll(LetGo);
    }

    bool LetGo(EncodedImage image)
    {
        if (Draws - image.LastUse < 60)
            return false;
        bytes -= image.Bytes;
        image.Forget();
        return true;
    }
}
