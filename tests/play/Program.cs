using Lexiglade.Play;

return PlayProgram.Run(args, Console.In, Console.Out, Console.Error);
