using System.Runtime.InteropServices;

namespace Linxi.Host;

/// <summary>Megabytes that are needed for a moment: they go when disposed, not when the garbage collector comes round.</summary>
sealed unsafe class NativeBytes(nint start, int length) : SafeHandle(invalidHandleValue: 0, ownsHandle: true)
{
    public NativeBytes(int length) : this(Marshal.AllocHGlobal(length), length) { }

    public Span<byte> Span => IsClosed ? throw new ObjectDisposedException(nameof(NativeBytes)) : new((void*)start, length);

    public override bool IsInvalid => start == 0;

    protected override bool ReleaseHandle()
    {
        Marshal.FreeHGlobal(start);
        return true;
    }
}
