/** Whoever holds only a wallet has no account to be known by: he names himself as the product asks it, whatever the bank's layer does. */
export { default } from "@/components/recovery/user-information/user-information.screen";
