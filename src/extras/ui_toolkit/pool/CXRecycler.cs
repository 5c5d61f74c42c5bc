namespace Q7RModule.CXPool;

/// <summary>A plain <see cref="Recycler"/>, for a template that needs nothing more.</summary>
public class CXRecycler : Recycler;
