/*
 * Tests rigid bodies by letting a run play and looking at where their objects end up, what speed
 * they have and what their listeners heard. Yard builds the ground, the balls and the colliders; a
 * collider gets its body afterwards through Add. Velocities and impulses are set on the body,
 * while positions are read from the owner, which the simulation moves. Listener writes contacts
 * and triggers down as short texts, so a test can compare the whole order of events.
 */
using static Linxi.Host.Tests.Yard;

namespace Linxi.Host.Tests;

public sealed class BodyTests : IDisposable
{
    readonly HostRun run = new(LayersFile);

    public void Dispose() => run.Dispose();

    [Fact]
    public void A_kinematic_barrel_stays_put_until_it_is_made_dynamic_and_pushed_over()
    {
        Ground();
        // The centre is half the height up, so the object's origin is at the foot of the barrel
        // and comes to rest at 0.
        var barrel = Put(new CylinderCollider { Center = new(0, 1.2f, 0), Radius = 0.6f, Height = 2.4f }, new(5, 1, 5));
        var body = barrel.Add(new RigidBody { Kinematic = true, Mass = 2 });
        body.AddImpulse(Vector3.One);
        run.Play(1);
        Assert.Equal(new Vector3(5, 1, 5), barrel.Position);

        body.Kinematic = false;
        run.Play(3);
        Assert.Near(new(5, 0, 5), barrel.Position, 0.05f);

        // An impulse of 6 on a mass of 2 gives a speed of 3, readable before the next step. It
        // acts at the top, 2.4 up, so that the barrel tips over instead of just sliding.
        body.AddImpulse(new(6, 0, 0), barrel.Position + new Vector3(0, 2.4f, 0));
        Assert.Equal(3, body.Velocity.X, 0.05f);
        run.Play(4);
        Assert.Equal(0, barrel.Up.Y, 0.1f);
        var above = barrel.ToWorld(new(0, 1.2f, 0)) + Vector3.UnitY * 5;
        // The lying barrel has to be hit where it is now, so its collider must have turned with
        // the body.
        Assert.Same(barrel, Physics.Raycast(above, -Vector3.UnitY, 9, LayerMask.All)?.Object);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(0.05f)]
    public void A_fall_is_the_same_in_slow_motion_and_moves_in_every_step(float speed)
    {
        Time.Scale = speed;
        var ball = Ball(Vector3.Zero);
        ball.Velocity = new(6, 0, 0);
        // One second of game time: 60 steps at full speed, 1200 at 0.05. Each step must move the
        // ball by 6 / 60 * speed, so slow motion may not save up its movement for a few larger
        // steps.
        for (int i = 0; i < MathF.Round(60 / speed); i++)
        {
            float before = ball.Owner.Position.X;
            run.Step();
            Assert.Equal(0.1f * speed, ball.Owner.Position.X - before, 0.001f);
        }
        // Half of 9.81 times one second squared; the tolerance allows for the error of stepping.
        Assert.Equal(-4.9f, ball.Owner.Position.Y, 0.15f);

        Time.Hold(0);
        var stopped = ball.Owner.Position;
        run.Play(1);
        Assert.Near(stopped, ball.Owner.Position, 0.0001f);
    }

    [Fact]
    public void A_fast_small_body_does_not_pass_through_a_wall()
    {
        // Turned by -90 the sheet faces back towards the origin, which matters because its
        // triangles are hit from one side.
        Ground(new(0, 0, 10), new(-90, 0, 0));
        var ball = Ball(Vector3.Zero, radius: 0.1f);
        var listener = ball.Owner.Add<Listener>();
        // At 140 the ball moves 2.3 in a step, more than ten times its width, so checking only
        // where each step ends would miss the wall.
        ball.Velocity = new(0, 0, 140);
        run.Play(0.5f);
        Assert.True(ball.Owner.Position.Z < 10);
        Assert.Contains("began ground", listener.Heard);
    }

    [Fact]
    public void A_thin_plate_that_is_half_through_the_ground_comes_up_again()
    {
        Ground();
        // The plate reaches from -0.08 to 0.02, so its centre is already below the surface. It
        // must still be pushed up, to rest with its centre at 0.05.
        var plate = Put(new BoxCollider { Size = new(1, 0.1f, 1) }, new(0, -0.03f, 0)).Add<RigidBody>();
        plate.Velocity = new(0, -1, 0);
        run.Play(1);
        Assert.InRange(plate.Owner.Position.Y, 0.03f, 0.07f);
    }

    [Fact]
    public void Both_sides_hear_a_contact_with_a_limb_begin_stay_and_end()
    {
        // The limb has a parent and no body of its own, yet its listener must hear the contact
        // too.
        var limb = Put(new BoxCollider { Size = new(4, 1, 4) }, new(0, 2, 0), new SceneObject("character"));
        var ball = Ball(new(0, 4, 0));
        Listener below = limb.Add<Listener>(), above = ball.Owner.Add<Listener>();
        run.Play(2);
        Assert.Near(new(0, 2.5f, 0), above.First.Point, 0.1f);
        // Each side gets the normal that points towards itself.
        Assert.Near(Vector3.UnitY, above.First.Normal);
        Assert.Near(-Vector3.UnitY, below.First.Normal);

        limb.Root.DestroyNow();
        run.Play(1);
        // The ball's side is told of the end although its partner was destroyed; the destroyed
        // side hears no end.
        Assert.Equal(["began BoxCollider", "stays", "ended"], above.Heard);
        Assert.Equal(["began SphereCollider", "stays"], below.Heard);
        Assert.True(ball.Owner.Position.Y < 0);
    }

    [Fact]
    public void Layers_that_pass_each_other_do_not_touch()
    {
        Ground();
        RigidBody solid = Ball(new(0, 1, 0)), ghost = Ball(new(5, 1, 0));
        // The layer changes after the body was made and has to count from then on. Ghost passes
        // Scene, so this ball falls through while the other rests at its radius.
        ghost.Owner.Layer = Layers.Named("Ghost");
        run.Play(2);
        Assert.Equal(0.5f, solid.Owner.Position.Y, 0.05f);
        Assert.True(ghost.Owner.Position.Y < -5);
    }

    [Fact]
    public void A_trigger_volume_reports_a_body_and_lets_it_through()
    {
        var volume = Put(new BoxCollider { IsTrigger = true }, Vector3.Zero).Add<Listener>();
        var ball = Ball(new(0, 3, 0)).Owner.Add<Listener>();
        run.Play(2);
        Assert.Equal(["entered SphereCollider", "left"], volume.Heard);
        Assert.Equal(["entered BoxCollider", "left"], ball.Heard);
    }

    [Fact]
    public void An_explosion_pushes_outwards_and_less_with_distance()
    {
        RigidBody[] balls = [Ball(new(2, 0, 0)), Ball(new(0, 0, -8)), Ball(new(0, 11, 0))];
        foreach (var ball in balls)
            ball.AddExplosion(Vector3.Zero, force: 600, radius: 10);
        // The push fades evenly to nothing at the radius and acts for one step: 600 * (1 - 2 / 10)
        // / 60 = 8, and at distance 8 it is 2. At 11 the ball is out of reach.
        Assert.Near(new(8, 0, 0), balls[0].Velocity);
        Assert.Near(new(0, 0, -2), balls[1].Velocity);
        Assert.Near(Vector3.Zero, balls[2].Velocity);
    }

    [Fact]
    public void A_body_that_the_game_moves_continues_from_there()
    {
        Ground();
        var ball = Ball(new(0, 1, 0));
        run.Play(3);
        // Written to the object of a body at rest: the simulation has to take the new place over
        // and let the ball fall again, not put it back.
        ball.Owner.Position = new(20, 3, 0);
        run.Play(3);
        Assert.Near(new(20, 0.5f, 0), ball.Owner.Position, 0.05f);
    }

    sealed class Listener : Component, IContactListener, ITriggerListener
    {
        public List<string> Heard { get; } = [];
        public Contact First { get; private set; }

        public void ContactBegan(Contact contact)
        {
            if (Heard.Count == 0) First = contact;
            Heard.Add($"began {contact.Other.Owner.Name}");
        }

        public void ContactStays(Contact contact)
        {
            // Repeated stays become one entry, so the log doesn't depend on the number of steps.
            // Heard[^1] needs an entry, so a contact must begin before it stays.
            if (Heard[^1] != "stays") Heard.Add("stays");
        }

        public void ContactEnded(Contact contact) => Heard.Add("ended");

        public void Entered(Collider other) => Heard.Add($"entered {other.Owner.Name}");

        public void Left(Collider other) => Heard.Add("left");
    }
}
