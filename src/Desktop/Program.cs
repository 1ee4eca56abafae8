// STAND-IN
Engine.Start(Linxi.Game.GameSetup.Options());
Engine.Stop();
