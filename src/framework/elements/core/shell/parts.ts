/** The parts of the signed-in page around its content. They are shown once the user is known. */
export { default as DockedMenu } from "@/framework/elements/core/docked-menu/docked-menu";
export { default as Footer } from "@/framework/elements/core/footer/footer";
export { default as Menu } from "@/framework/elements/core/menu/menu";
