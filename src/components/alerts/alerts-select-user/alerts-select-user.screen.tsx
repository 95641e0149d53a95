/*
 * Takes its whole content from manage-alerts-subscription through wrappedComponent.
 */
import { wrappedComponent } from "@/framework/wrapped-component";

export default wrappedComponent("manage-alerts-subscription", "alerts");
