global using System.Numerics;
global using Orvane.Game.Engine.Core;
global using Orvane.Game.Engine.Core.Handlers;
global using Orvane.Game.Engine.Core.Singletons;
global using Orvane.Runtime;
