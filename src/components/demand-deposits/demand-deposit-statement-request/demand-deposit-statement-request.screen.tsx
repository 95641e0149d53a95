/*
 * Shows the `statement-request` component of `accounts`, awaited before it's exported.
 */
import { wrappedComponent } from "@/framework/wrapped-component";

export default await wrappedComponent("statement-request", "accounts");
