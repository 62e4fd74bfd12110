namespace Kestrane.Game.Features.PiggyBank;

/// <summary>What is stored of the piggy bank.</summary>
public static class PiggyBankPrefs
{
    public static int Balance { get => QVPrefs.GetInt("PiggyBank_Balance"); set => QVPrefs.SetInt("PiggyBank_Balance", value); }

    /// <summary>How many banks were broken.</summary>
    public static int InstanceId
    {
        get => QVPrefs.GetInt("PiggyBank_InstanceId");
        set => QVPrefs.SetInt("PiggyBank_InstanceId", value);
    }

    public static bool IsUnlocked { get => Flag("Unlocked"); set => Flag("Unlocked", value); }

    public static bool IsTutorialShown { get => Flag("TutorialShown"); set => Flag("TutorialShown", value); }

    public static bool ThreeQuarterShownThisCycle { get => Flag("ThreeQuarterShown"); set => Flag("ThreeQuarterShown", value); }

    /// <summary>Whether the bank's dialog opens when the game screen next starts.</summary>
    public static bool HasPendingPopup { get => Flag("PendingPopup"); set => Flag("PendingPopup", value); }

    static bool Flag(string name) => QVPrefs.GetInt($"PiggyBank_{name}") == 1;

    static void Flag(string name, bool value) => QVPrefs.SetInt($"PiggyBank_{name}", value ? 1 : 0);
}
