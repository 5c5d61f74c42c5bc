using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Lexiglade.Engine;

/// <summary>The system's file dialog, in which the player picks a picture.</summary>
internal static unsafe class PictureDialog
{
    // SDL reads the filter until the dialog is closed, so it is never freed.
    private static readonly SDL_DialogFileFilter* Filter = MakeFilter();

    /// <summary>Returns null when the player closes the dialog, or when the system shows none.</summary>
    public static Task<string?> Show()
    {
        var picked = new TaskCompletionSource<string?>(TaskCreationOptions.RunContinuationsAsynchronously);
        nint self = GCHandle.ToIntPtr(GCHandle.Alloc(picked));
        SDL_ShowOpenFileDialog(&OnClosed, self, SDL_GetKeyboardFocus(), Filter, nfilters: 1, (byte*)null, allow_many: false);
        return picked.Task;
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void OnClosed(nint self, byte** files, int filter)
    {
        if (files == null)
            Log.Warning($"The system shows no file dialog: {SDL_GetError()}");

        var handle = GCHandle.FromIntPtr(self);
        var picked = (TaskCompletionSource<string?>)handle.Target!;
        handle.Free();

        // Some systems tell of a closed dialog by an empty name.
        picked.SetResult(files != null && Marshal.PtrToStringUTF8((nint)files[0]) is { Length: > 0 } file ? file : null);
    }

    private static SDL_DialogFileFilter* MakeFilter()
    {
        var filter = (SDL_DialogFileFilter*)NativeMemory.Alloc((nuint)sizeof(SDL_DialogFileFilter));
        filter->name = (byte*)Marshal.StringToCoTaskMemUTF8("Pictures");
        filter->pattern = (byte*)Marshal.StringToCoTaskMemUTF8("png;jpg;jpeg;webp;gif;bmp");
        return filter;
    }
}
