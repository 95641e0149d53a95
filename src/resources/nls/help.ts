/*
 * Supplies a single label, "Help", under the bundle name "help".
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("help", { help: "Help" });
