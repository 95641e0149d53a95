/*
 * Shows the alerts subscription with its module fixed to CH.
 */
import { wrappedComponent } from "@/framework/wrapped-component";

export default wrappedComponent("alerts-subscription", "alerts", { moduleId: "CH" });
