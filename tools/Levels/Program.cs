/*
 * Hands the arguments and standard output to Commands.Run, whose result becomes the exit code.
 */
using Dravik.Tools.Levels;

return Commands.Run(args, Console.Out);
