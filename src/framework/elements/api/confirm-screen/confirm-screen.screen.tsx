import { screen } from "@/framework/screen";
import { confirmTemplate } from "./confirm-template";
import { openTransaction } from "./open-transaction";
import { confirmScreen } from "./view-model";

/** The confirm screen, with which every transaction ends. */
export default screen(confirmScreen(openTransaction), confirmTemplate);
