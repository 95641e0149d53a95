/*
 * Supplies the title of the index page, held under pageTitle by the page's key.
 */
import { bundle } from "@/resources/bundle";

export const nls = bundle("index", { pageTitle: { index: "HollinBank : Digital Experience" } });
