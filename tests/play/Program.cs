using Lexiglade.Play;

return PlayProgram.Run(args, args.Contains("-") || args.Contains("--live") ? StandardInput() : new StringReader(""), Console.Out, Console.Error);

// A method of its own: .ci/run plays script files on the published game's .NET, which has no Console.In because the game never reads it.
static TextReader StandardInput() => Console.In;
