export { default } from "@/lzn/beta/components/origination/primary-registration/primary-registration.screen";
