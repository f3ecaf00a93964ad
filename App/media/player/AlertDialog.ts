import { showAlert } from '../../../platform/alert';

/** A question that is put once in the life of the process. */
export class AlertDialog {
  private static instance?: AlertDialog;
  private wasShown = false;

  static getInstance(): AlertDialog {
    AlertDialog.instance ??= new AlertDialog();
    return AlertDialog.instance;
  }

  showAlert(...dialog: Parameters<typeof showAlert>): void {
    if (this.wasShown) return;
    this.wasShown = true;
    showAlert(...dialog);
  }
}
