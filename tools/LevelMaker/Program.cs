/*
 * Makes composing levels the default command and "explain" a named one.
 */
using ConsoleAppFramework;
using Kestrane.LevelMaker;

var app = ConsoleApp.Create();
app.Add("", Commands.Compose);
app.Add("explain", Commands.Explain);
app.Run(args);
