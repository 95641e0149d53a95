export { default } from "@/lzn/beta/texts/common";
