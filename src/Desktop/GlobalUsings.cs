global using Dravik.Engine.Maths;
