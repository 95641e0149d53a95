/**
 * Resets the password of a user who only has a wallet. Without an account, they identify themselves as in the product, even if the bank's
 * layer has another form.
 */
export { default } from "@/components/recovery/user-information/user-information.screen";
