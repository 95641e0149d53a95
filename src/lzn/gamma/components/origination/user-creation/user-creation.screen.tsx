export { default } from "@/lzn/alpha/components/origination/user-creation/user-creation.screen";
