/*
 * Reuses the component `account-transactions` for loans by passing "loan" as its `moduleURL`.
 */
import { wrappedComponent } from "@/framework/wrapped-component";

export default await wrappedComponent("account-transactions", "accounts", { moduleURL: "loan" });
