namespace Halvex;

/// <summary>The kinds of file that can be downloaded, by their numbers in the resource list.</summary>
public enum LoadingDef { TYPE_CONFIG = 1, TYPE_IMG, TYPE_AUDIO, TYPE_VIDEO, TYPE_OBJ }

/// <summary>What is kept of a video: the address of its file, or all of it.</summary>
public enum VIDEO_TYPE { NULL, URL, CLIP }
