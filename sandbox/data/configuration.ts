import { stored } from "../server/state";

/** The bank's configuration values by category and name. Each area states its own. */
export const configuration = stored((): Record<string, Record<string, string>> => ({}));
