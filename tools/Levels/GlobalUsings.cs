global using System.Numerics;
global using Dravik.Engine.Maths;
global using Dravik.Puzzle.Blocks;
global using Dravik.Util.Random;
