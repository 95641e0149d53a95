export { default } from "@/lzn/alpha/components/origination/liabilities-info/liabilities-info.screen";
