/*
 * Selects what SingleBird does in each step; crows begin as Stay.
 */
namespace Linxi.Game;

public enum BirdState { Stay, Fly, Landing }
