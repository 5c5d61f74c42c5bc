/*
 * Runs the game's app through Launch and returns its exit code.
 */
using Lexiglade;
using Lexiglade.Shell;

return await Launch.Play(new LexigladeApp(), args);
