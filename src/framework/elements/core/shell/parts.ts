/** What the signed-in page shows beside its content, once it knows the user. */
export { default as DockedMenu } from "@/framework/elements/core/docked-menu/docked-menu";
export { default as Footer } from "@/framework/elements/core/footer/footer";
export { default as Menu } from "@/framework/elements/core/menu/menu";
