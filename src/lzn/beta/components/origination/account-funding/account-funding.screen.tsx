export { default } from "@/lzn/alpha/components/origination/account-funding/account-funding.screen";
