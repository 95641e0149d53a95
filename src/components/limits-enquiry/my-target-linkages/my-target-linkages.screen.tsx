/*
 * Opens the edit form without its section for single transactions.
 */
import { screen } from "@/framework/screen";
import { TargetLinkagesForm } from "./form";
import { targetLinkages } from "./view-model";

export default screen(targetLinkages({ withEach: false }), (vm) => <TargetLinkagesForm vm={vm} />);
