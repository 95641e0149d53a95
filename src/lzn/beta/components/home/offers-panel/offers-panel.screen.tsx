export { default } from "@/lzn/alpha/components/home/offers-panel/offers-panel.screen";
