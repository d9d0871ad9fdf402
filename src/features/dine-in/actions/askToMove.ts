import { label } from '@/shell/label';
import { showAppAlert } from '@/shell/showAppAlert';

/**
 * Asks whether to move the guest's order to the table that they have just scanned or opened from a link. Resolves to
 * true if they agree.
 */
export const askToMove = () =>
  new Promise<boolean>((resolve) =>
    showAppAlert({
      noOfButtons: 2,
      title: label('table_shif_alert', 'Table shift alert'),
      message: label(
        'table_shift_desc',
        'You have scanned/selected a different table for this order. Do you want to shift your previous order to this table?',
      ),
      positiveButtonTitle: label('yes_shift_table', 'Yes, shift my table'),
      onPressOk: () => resolve(true),
      onPressCancel: () => resolve(false),
    }),
  );
