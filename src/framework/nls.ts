export { bundle } from "@/resources/bundle";
