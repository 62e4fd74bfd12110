/*
 * Splits the device's model string into a name, two numbers and a device type. The SE check skips
 * the parser and compares the whole string with three known models, while the iPad, iPhone X and
 * system version queries return fixed answers.
 */
using System.Text.RegularExpressions;
using Kestrane.Engine.Platform;

namespace Kestrane.Game.Dormant.Foundation.Devices;

/// <summary>A parsed model string such as "iPhone12,8". No desktop has one.</summary>
public sealed partial record IOSDeviceInfo(string ModelName, int Model, int SubModel, DeviceType Type)
{
    const string IPHONE_SE_GEN_1 = "iPhone8,4";
    const string IPHONE_SE_GEN_2 = "iPhone12,8";
    const string IPHONE_SE_GEN_3 = "iPhone14,6";

    public static bool IsIphoneSEVersion() => Device.Model is IPHONE_SE_GEN_1 or IPHONE_SE_GEN_2 or IPHONE_SE_GEN_3;

    public static bool IsIpad() => false;

    public static bool IsIphoneXAndAbove() => false;

    public static int GetIOSMajorVersion() => -1;

    public static IOSDeviceInfo GetDeviceInfo() => ParseInfo(Device.Model);

    /// <summary>
    /// "iPhone12,8" gives iPhone, 12, 8 and Phone. Text that does not start with a lower-case i
    /// gives NONE, -1, -1 and Other.
    /// </summary>
    public static IOSDeviceInfo ParseInfo(string info) =>
        ModelForm().Match(info) is { Success: true, Groups: var parts }
            ? new(parts[1].Value, Number(parts[2]), Number(parts[3]), TypeOf(parts[1].Value))
            : new("NONE", -1, -1, DeviceType.Other);

    public override string ToString() => $"[{ModelName} m:{Model} sm:{SubModel} t:{Type}]";

    [DebugOption("Screen", "Device model")]
    static IOSDeviceInfo Current => GetDeviceInfo();

    static DeviceType TypeOf(string name) => name == "iPad" ? DeviceType.Tablet : DeviceType.Phone;

    /// <summary>
    /// Digits are optional in the pattern, so a missing number arrives as empty text and becomes 0,
    /// as does one too large for an int.
    /// </summary>
    static int Number(Group digits) => int.TryParse(digits.Value, out var number) ? number : 0;

    [GeneratedRegex(@"^(i[A-Za-z]*)(\d*),?(\d*)")]
    private static partial Regex ModelForm();
}
