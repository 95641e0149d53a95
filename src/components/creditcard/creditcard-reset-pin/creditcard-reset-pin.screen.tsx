import { wrappedComponent } from "@/framework/wrapped-component";
import type { Identifier } from "@/records/values";

export default await wrappedComponent<{ id?: Identifier }>("reset-pin", "creditcard");
