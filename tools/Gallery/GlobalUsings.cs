global using System.Numerics;
global using Dravik.Ecs;
global using Dravik.Engine.Maths;
