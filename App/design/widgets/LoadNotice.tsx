import { View } from 'react-native';
import { Images } from '../../Images/images';
import { t } from '../../localisation/i18n';
import { ListNotice } from './ListNotice';

interface LoadNoticeProps {
  isOffline: boolean;
  onRetry?: () => void;
}

/** In the place of content that didn't load. Once the phone is connected again, it loads by itself. */
export const LoadNotice = ({ isOffline, onRetry }: LoadNoticeProps) => (
  <View style={centred}>
    {isOffline ? (
      <ListNotice icon={Images.icoInfo} text={t('networkNotAvailable')} />
    ) : (
      <ListNotice icon={Images.icoInfo} text={t('errorHappenRetry')} onRetry={onRetry} />
    )}
  </View>
);

const centred = { flexGrow: 1, justifyContent: 'center' } as const;
