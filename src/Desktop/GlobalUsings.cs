global using System.Numerics;
global using Dravik.Engine.Maths;
