global using System.Numerics;
global using Dravik.Ecs;
global using Dravik.Engine.Maths;
global using AppContext = Dravik.Ecs.AppContext;
