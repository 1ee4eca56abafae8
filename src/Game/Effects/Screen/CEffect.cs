namespace Linxi.Game;

/// <summary>The screen effects in order of priority: the first of those on the stack is shown.</summary>
public enum CEffect
{
    SingleDark, AimHigh, Slomo3, ScreenNoise1, ScreenNoise0, BossBomb, UnderIce, ShieldAdvance, Shield, Revive, FishEye,
    UnderWater, Lut, FishEye1, AimHigh1, ScreenBlur0, ScreenBlur1, Dark, ScreenBlur2, Color, Video, Masaka, Slomo1,
    Slomo2, ScreenDepth, Ring, ScreenNoise2, BGun, RedScene, ScreenNoise3, LookAnother, DumpicateNoEffect,
    RedSceneEffectSimple, HeroRun, NoEffect, TEST,
}
