using System.ComponentModel;
using System.Diagnostics;

namespace Kestrane.Game.Dormant.Foundation.Diagnostics;

/// <summary>
/// Runs git for build tooling, in a folder and without a shell. A value from outside is one argument and never an option.
/// </summary>
public sealed class GitUtils(string folder)
{
    const string EndOfOptions = "--end-of-options";

    public static string GetVersionBumpCommitMessage(string platform, int version) =>
        $"({platform}) Bump buildVersionCode to {version}.";

    public string GetCommitHash() => RunGitCommandStringReturn("Git Error", "rev-parse", "--short", "--verify", "HEAD");

    /// <summary>The full hash of another repository's head; null when git fails.</summary>
    public static string? GetCommitHash(string path)
    {
        var (exitCode, output, errors) = RunGitCommand(["rev-parse", "HEAD"], path);
        if (exitCode != 0)
            Log.Error($"Git error: {errors}");
        return exitCode == 0 ? output : null;
    }

    public static bool IsCommitOnOrAfter(string current, string required, string repoPath) =>
        RunGitCommand(["merge-base", "--is-ancestor", EndOfOptions, required, current], repoPath).ExitCode == 0;

    public string GetCurrentBranch() => RunGitCommandStringReturn("HEAD", "rev-parse", "--abbrev-ref", "HEAD");

    public void CreateGitTag(string tagName)
    {
        Log.Error($"[Git] Trying to create git tag {tagName} from working folder {folder}");
        if (TryRun(["tag", EndOfOptions, tagName]) is not null)
            RunGitCommandVoidReturn("push", "origin", "--tags");
    }

    // Older versions of git take the end of options for a path here, so a name that looks like an option is refused.
    public void Checkout(string branchOrCommit) =>
        RunGitCommandVoidReturn(
            "checkout",
            branchOrCommit.StartsWith('-')
                ? throw new ArgumentException("Not a branch.", nameof(branchOrCommit))
                : branchOrCommit,
            "--");

    public void Add(string path) => RunGitCommandVoidReturn("add", "--", path);

    public void Commit(string message) => RunGitCommandVoidReturn("commit", $"--message={message}");

    public void Stash() => RunGitCommandVoidReturn("stash");

    public void StashPop() => RunGitCommandVoidReturn("stash", "pop");

    public void Fetch() => RunGitCommandVoidReturn("fetch", "-ap");

    public void Pull() => RunGitCommandVoidReturn("pull", "--ff-only");

    public void Reset() => RunGitCommandVoidReturn("reset", "--hard");

    public void Push() => RunGitCommandVoidReturn("push", "origin", "master");

    public void SetUser(string name) => RunGitCommandVoidReturn("config", EndOfOptions, "user.name", name);

    public void SetEmail(string email) => RunGitCommandVoidReturn("config", EndOfOptions, "user.email", email);

    public void RunGitCommandVoidReturn(params string[] arguments) => TryRun(arguments);

    /// <summary>What git prints, trimmed; the default when it fails.</summary>
    public string RunGitCommandStringReturn(string defaultValue, params string[] arguments) => TryRun(arguments) ?? defaultValue;

    public int RunGitCommandIntReturn(int defaultValue, params string[] arguments) =>
        int.TryParse(TryRun(arguments), out var number) ? number : defaultValue;

    /// <summary>Waits for git to end. The exit code is -1 when it cannot be started.</summary>
    static (int ExitCode, string Output, string Errors) RunGitCommand(string[] arguments, string folder)
    {
        var start = new ProcessStartInfo("git", arguments)
        {
            WorkingDirectory = folder,
            CreateNoWindow = true,
            RedirectStandardOutput = true,
            RedirectStandardError = true,
        };
        try
        {
            using var git = Process.Start(start)!;
            var errors = git.StandardError.ReadToEndAsync();
            var output = git.StandardOutput.ReadToEnd();
            git.WaitForExit();
            return (git.ExitCode, output.Trim(), errors.Result.Trim());
        }
        catch (Win32Exception e)
        {
            return (-1, "", e.Message);
        }
    }

    // Logs as errors, because those are the only lines that a release build keeps.
    string? TryRun(string[] arguments)
    {
        var command = string.Join(' ', arguments);
        Log.Error($"[Git] Running git {command}");
        var (exitCode, output, errors) = RunGitCommand(arguments, folder);
        if (exitCode != 0)
            Log.Error($"[Git] Error running git {command}: {errors}");
        return exitCode == 0 ? output : null;
    }
}
