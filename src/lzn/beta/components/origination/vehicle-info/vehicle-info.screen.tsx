export { default } from "@/lzn/alpha/components/origination/vehicle-info/vehicle-info.screen";
