global using System.Diagnostics;
global using Dravik.Ecs;
global using Dravik.Engine.Hosts;
