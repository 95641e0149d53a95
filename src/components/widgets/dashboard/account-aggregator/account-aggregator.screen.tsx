/*
 * Makes the screen by handing `entry` the text for the card's link.
 */
import { nls } from "@/resources/nls/link-account";
import { entry } from "./entry";

export default entry(nls.linkAccount);
