export { default } from "@/components/origination/account-holder/offered-preferences";
