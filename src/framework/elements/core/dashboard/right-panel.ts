interface Panel {
  name: string;
  record: object;
  heading: string;
  closed?: () => void;
}

/** Returns the panel next to the present screen. The component in it can close it by `closeHandler`. */
export const rightPanel = () => ({
  panel: null as Panel | null,
  openRightPanel(name: string, record: object, heading: string, closed?: () => void): void {
    this.panel = { name, record: Object.assign(record, { closeHandler: this.closePanel }), heading, closed };
  },
  closePanel(): void {
    const panel = this.panel;
    this.panel = null;
    panel?.closed?.();
  },
});
