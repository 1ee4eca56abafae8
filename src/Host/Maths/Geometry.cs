namespace Linxi.Host;

/// <summary>Angles, directions and rotations: x is right, y up, z forward; angles are in degrees.</summary>
public static class Geometry
{
    public const float ToRadians = MathF.PI / 180;
    public const float ToDegrees = 180 / MathF.PI;

    /// <summary>The same angle from 0 up to, but not including, 360.</summary>
    public static float Wrap360(float angle)
    {
        float wrapped = angle - 360 * MathF.Floor(angle / 360);
        return wrapped < 360 ? wrapped : 0;
    }

    /// <summary>The same angle from −180 to 180; of a difference, the shortest way round.</summary>
    public static float Wrap180(float angle) => angle - 360 * MathF.Round(angle / 360);

    public static float MoveTowards(float from, float to, float maxDelta) => from + Math.Clamp(to - from, -maxDelta, maxDelta);

    /// <summary>Eases in and out between 0 and 1.</summary>
    public static float SmoothStep(float t) => t * t * (3 - 2 * t);

    extension(Vector3 vector)
    {
        /// <summary>The unit vector, or zero if the length is next to nothing.</summary>
        public Vector3 Normalized => vector.LengthSquared() > 1e-10f ? Vector3.Normalize(vector) : Vector3.Zero;

        /// <summary>The vector projected onto the ground plane.</summary>
        public Vector3 Flat => vector with { Y = 0 };

        /// <summary>The yaw of this view direction.</summary>
        public float Yaw => MathF.Atan2(vector.X, vector.Z) * ToDegrees;

        /// <summary>The pitch of this view direction; positive looks down.</summary>
        public float Pitch => MathF.Atan2(-vector.Y, vector.Flat.Length()) * ToDegrees;

        public float AngleTo(Vector3 other) =>
            MathF.Atan2(Vector3.Cross(vector, other).Length(), Vector3.Dot(vector, other)) * ToDegrees;
    }

    extension(Quaternion rotation)
    {
        /// <summary>The rotation for Euler angles in degrees, applied about z, then x, then y.</summary>
        public static Quaternion FromEuler(Vector3 angles) =>
            Quaternion.CreateFromYawPitchRoll(angles.Y * ToRadians, angles.X * ToRadians, angles.Z * ToRadians);

        public static Quaternion FromEuler(float x, float y, float z) => FromEuler(new Vector3(x, y, z));

        /// <summary>The rotation that turns the z axis into a direction and keeps the horizon level.</summary>
        public static Quaternion LookRotation(Vector3 direction) => FromEuler(direction.Pitch, direction.Yaw, 0);

        /// <summary>The Euler angles in degrees, each from 0 to 360.</summary>
        public Vector3 Euler
        {
            get
            {
                var m = Matrix4x4.CreateFromQuaternion(rotation);
                var forward = new Vector3(m.M31, m.M32, m.M33);
                bool upright = forward.Flat.LengthSquared() > 1e-8f;
                float yaw = upright ? forward.Yaw : MathF.Atan2(-m.M13, m.M11) * ToDegrees;
                float roll = upright ? MathF.Atan2(m.M12, m.M22) * ToDegrees : 0;
                return new Vector3(Tidy(forward.Pitch), Tidy(yaw), Tidy(roll));
            }
        }

        public Vector3 Rotate(Vector3 vector) => Vector3.Transform(vector, rotation);
    }

    // Rounding noise around 0 must not read as 359.99997.
    static float Tidy(float angle) => Math.Abs(angle) < 1e-4f ? 0 : Wrap360(angle);
}
