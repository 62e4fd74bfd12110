using System.Formats.Nrbf;
using System.Runtime.Serialization;

namespace Kestrane.Game.Dormant.Foundation.OldFiles;

/// <summary>A single string in the MS-NRBF binary format. Reading never instantiates a type that the data names.</summary>
static class BinaryText
{
    const byte StringRecord = 6;
    const byte EndRecord = 11;

    /// <summary>Throws for anything but a string.</summary>
    public static string Read(byte[] content) =>
        NrbfDecoder.Decode(new MemoryStream(content)) is PrimitiveTypeRecord<string> record
            ? record.Value
            : throw new SerializationException("The data is not a string.");

    public static byte[] Write(string text)
    {
        using var stream = new MemoryStream();
        using var writer = new BinaryWriter(stream);

        // The header record: root id, header id, major and minor version.
        writer.Write((byte)0);
        foreach (var number in (int[])[1, -1, 1, 0])
            writer.Write(number);
        writer.Write(StringRecord);
        writer.Write(1);
        writer.Write(text);
        writer.Write(EndRecord);
        return stream.ToArray();
    }
}
