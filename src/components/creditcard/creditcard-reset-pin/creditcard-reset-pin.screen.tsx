/*
 * Wraps the "reset-pin" component of "creditcard" as a screen.
 */
import type { Identifier } from "@/base-models/values";
import { wrappedComponent } from "@/framework/wrapped-component";

export default wrappedComponent<{ id?: Identifier }>("reset-pin", "creditcard");
