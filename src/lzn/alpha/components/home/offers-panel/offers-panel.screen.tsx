/*
 * Shows the shared offers panel, with three offers side by side.
 */
import { offersPanel } from "@/components/home/offers-panel/panel";

export default offersPanel({ sideBySide: 3 });
