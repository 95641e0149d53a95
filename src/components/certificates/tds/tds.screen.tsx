/*
 * Builds the screen with `wrappedComponent` alone, without markup of its own.
 */
import { wrappedComponent } from "@/framework/wrapped-component";

export default wrappedComponent("tax-deduction-at-source", "interest-certificates");
