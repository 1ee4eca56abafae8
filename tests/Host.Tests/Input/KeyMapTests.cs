/*
 * Checks which key KeyMap picks from a key's place and the letter on it: a Latin letter decides
 * for itself, while a digit key that types an ampersand, or a key with a Cyrillic letter, goes by
 * its place.
 */
using SDL;
using static SDL.SDL_Keycode;
using static SDL.SDL_Scancode;

namespace Linxi.Host.Tests;

public sealed class KeyMapTests
{
    [Theory]
    [InlineData(SDL_SCANCODE_A, SDLK_Q, Key.Q)]
    [InlineData(SDL_SCANCODE_SEMICOLON, SDLK_M, Key.M)]
    [InlineData(SDL_SCANCODE_1, SDLK_AMPERSAND, Key.Digit1)]
    [InlineData(SDL_SCANCODE_Q, (SDL_Keycode)'й', Key.Q)]
    [InlineData(SDL_SCANCODE_RETURN, SDLK_RETURN, Key.Enter)]
    public void Letters_are_those_on_the_keys_of_a_French_keyboard_and_all_else_goes_by_place(
        SDL_Scancode place, SDL_Keycode letter, Key expected) => Assert.Equal(expected, KeyMap.Of(place, letter));
}
