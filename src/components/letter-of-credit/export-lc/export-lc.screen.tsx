/*
 * Sets up the shared letter search for "Export", with its own heading and table texts.
 */
import { nls } from "@/resources/nls/view-letter-of-credit";
import { letterSearch } from "../letter-search";

export default letterSearch("Export", { heading: nls.heading.exportLC, table: nls.labels.exportTable });
