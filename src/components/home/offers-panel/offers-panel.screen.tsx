/*
 * Creates the offers screen without settings, which leaves comparing switched off.
 */
import { offersPanel } from "./panel";

export default offersPanel();
