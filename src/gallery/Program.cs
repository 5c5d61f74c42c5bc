/*
 * Starts the gallery on the page that the first argument names, or prints a complaint and returns
 * 2.
 */
using Lexiglade;
using Lexiglade.Gallery;

string? page = args is [var first, ..] && !first.StartsWith('-') ? first : null;
if (GalleryPages.Complaint(page) is not { } complaint)
    return await Launch.Play(new GalleryApp(page), args);

Console.Error.WriteLine(complaint);
return 2;
