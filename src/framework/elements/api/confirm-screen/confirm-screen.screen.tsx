import { screen } from "@/framework/screen";
import { confirmTemplate } from "./confirm-template";
import { openTransaction } from "./open-transaction";
import { confirmScreen } from "./view-model";

/** Where every transaction ends. */
export default screen(confirmScreen(openTransaction), confirmTemplate);
