namespace Linxi.Game;

/// <summary>A hit that has landed.</summary>
/// <param name="Loss">The health that the hit took.</param>
/// <param name="IsDeadly">Whether the zombie was alive and dies of this hit.</param>
/// <param name="Part">(0, 1) head, (0, 0) body, (∓1, 1) arms, (∓1, −1) legs, (2, 0) a special part.</param>
/// <param name="Force">The push in the zombie's local space: x to its right, y backwards.</param>
/// <param name="Power">The weapon's knock-back; the higher, the likelier a head bursts.</param>
public readonly record struct Wound(float Loss, bool IsDeadly, Vector2 Part, Vector2 Force, float Power);
