using Lexiglade.HandOut;

// `dotnet publish` runs this program with a list of the packages' files, and with the name of the file to write.
return Notices.Write(File.ReadLines(args[0]), args[1], Console.Out) ? 0 : 1;
