/** A browser tells no paths: its files and folders are known by what the picker gives. */
export const getAbsolutePath = async (address: string): Promise<string> => address
export const getRealPathFromContentUri = getAbsolutePath
