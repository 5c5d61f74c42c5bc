using Lexiglade.HandOut;

// Publishing runs this, with a list of the published files and the name of the file to write.
return Notices.Write(File.ReadLines(args[0]), args[1], Console.Out) ? 0 : 1;
