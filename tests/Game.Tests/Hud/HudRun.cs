namespace Linxi.Game.Tests;

/// <summary>What the HUD's tests do in a mission, the way a player does it.</summary>
static class HudRun
{
    public static GameMenu Hud => GameMenu.INSTANCE!;

    public static string[] Bubbles => [.. Hud.talkController.Owner.GetAllBelow<Label>().Select(label => label.Text)];

    extension(MissionRun run)
    {
        public GameWeapon Weapon => run.Hero.weaponController.nowWeapon!;

        /// <summary>Clicks where the object of that name is seen.</summary>
        public void ClickOn(string name)
        {
            Input.Post(InputEvent.MouseAt(InterfaceCamera.ToPixels(Hud.Owner.Find(name)!.Position.AsVector2())));
            run.Tap(Key.MouseLeft);
        }

        public void Send(InputEvent input)
        {
            Input.Post(input);
            run.Step();
        }

        /// <summary>Steers the mouse to the nearest living enemy's head and shoots, until the condition holds.</summary>
        public void ShootHeadsUntil(Func<bool> done) => run.Until(() =>
        {
            var rig = GameCameraController.INSTANCE!;
            var eye = rig.mainCameraTrans;
            var heads = StgZombieBornDealer.zombies.Where(zombie => zombie.hp > 0)
                .Select(zombie => zombie.zombieHeadCollider!.Owner.Require<Collider>().Bounds.Center - eye.Position);
            if (heads.OrderBy(way => way.Length()).ToArray() is not [var way, ..]) return done();

            var turn = new Vector2(Geometry.Wrap180(way.Yaw - eye.Forward.Yaw), eye.Forward.Pitch - way.Pitch);
            Input.Post(InputEvent.MouseMoved(turn / rig.DegreesPerCount));
            if (turn.Length() < 0.5f) run.Tap(Key.MouseLeft);
            return done();
        });
    }
}
