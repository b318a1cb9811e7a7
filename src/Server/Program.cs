/*
 * Passes the arguments to CommandLine.Run; its result becomes the exit code.
 */
using Server;

return await CommandLine.Run(args);
