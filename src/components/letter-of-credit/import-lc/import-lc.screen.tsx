/*
 * Sets up the shared letter search for "Import", with its own heading and table texts.
 */
import { nls } from "@/resources/nls/view-letter-of-credit";
import { letterSearch } from "../letter-search";

export default letterSearch("Import", { heading: nls.heading.importLC, table: nls.labels.importTable });
