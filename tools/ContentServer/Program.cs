/*
 * Hands the command line to Commands.Serve, whose parameters become the options.
 */
using ConsoleAppFramework;
using Kestrane.ContentServer;

await ConsoleApp.RunAsync(args, Commands.Serve);
