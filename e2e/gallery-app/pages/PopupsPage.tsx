import { useRef, useState } from 'react';
import { Button } from '#/components/buttons/Button';
import { Icon } from '#/components/display/Icon';
import { Text } from '#/components/display/Text';
import { Title } from '#/components/display/Title';
import { LoaderWithRef } from '#/components/feedback/Loader';
import { RadioButton } from '#/components/inputs/RadioButton';
import { TextInput } from '#/components/inputs/TextInput';
import { BottomSheet } from '#/components/popups/BottomSheet';
import { BottomSheetModal } from '#/components/popups/BottomSheetModal';
import { type CustomAlertHandle, CustomAlertModal } from '#/components/popups/CustomAlertModal';
import { FilterWrapper } from '#/components/popups/FilterWrapper';
import { GameWarningModal } from '#/components/popups/GameWarningModal';
import { KeyboardAwareBottomSheet } from '#/components/popups/KeyboardAwareBottomSheet';
import { Modal } from '#/components/popups/Modal';
import { OverlayModal } from '#/components/popups/OverlayModal';
import { TransparentBackgroundModal } from '#/components/popups/TransparentBackgroundModal';
import type { LoaderHandle, TransparentBackgroundModalHandle } from '#/types/common';
import { Sample } from './Sample';

type Popup = 'modal' | 'light' | 'overlay' | 'filter' | 'sheet' | 'drawer' | 'search' | 'game';

const names: Record<Popup, string> = {
  modal: 'Modal',
  light: 'Modal, light and flat',
  overlay: 'OverlayModal',
  filter: 'FilterWrapper',
  sheet: 'BottomSheet',
  drawer: 'BottomSheetModal',
  search: 'KeyboardAwareBottomSheet',
  game: 'GameWarningModal',
};

const pad = { padding: 16, gap: 12 };
const inset = { paddingHorizontal: 16 };
const drawer = { ...pad, paddingBottom: 200, backgroundColor: '#FFFFFF' };

export function PopupsPage() {
  const [open, setOpen] = useState<Popup[]>([]);
  const alert = useRef<CustomAlertHandle>(null);
  const actions = useRef<TransparentBackgroundModalHandle>(null);
  const loader = useRef<LoaderHandle>(null);
  const show = (popup: Popup) => setOpen([...open, popup]);
  const close = (popup: Popup) => () => setOpen((all) => all.filter((other) => other !== popup));
  const isOpen = (popup: Popup) => open.includes(popup);
  const load = () => {
    loader.current?.show();
    setTimeout(() => loader.current?.hide(), 2500);
  };

  return (
    <>
      <Sample name="Each opens over another; the back key (Escape) closes the top one">
        {(Object.keys(names) as Popup[]).map((popup) => (
          <Button key={popup} title={names[popup]} onPress={() => show(popup)} />
        ))}
        <Button title="CustomAlertModal" onPress={() => alert.current?.open()} />
        <Button title="TransparentBackgroundModal" onPress={() => actions.current?.show()} />
        <Button title="LoaderWithRef" onPress={load} />
      </Sample>

      <Modal visible={isOpen('modal')} onCloseModal={close('modal')}>
        <Modal.Container>
          <Modal.Header title="Your order is" decoratedTitle=" on its way" />
          <Modal.Body>
            <Modal.ModalMessageText messageText="Thank you!" messageSubText="It comes on Friday." />
          </Modal.Body>
          <Modal.Footer>
            <Button title="Open a sheet over this" onPress={() => show('filter')} />
          </Modal.Footer>
        </Modal.Container>
      </Modal>
      <Modal
        visible={isOpen('light')}
        onCloseModal={close('light')}
        popUpBackgroundColor="#F2F8FD"
        renderStickyButton={() => (
          <Button title="Accept" mainContainer={pad} onPress={close('light')} />
        )}
      >
        <Modal.Container>
          <Modal.Header title="Terms and conditions" titleStyle={{ color: '#171717' }} />
        </Modal.Container>
      </Modal>
      <OverlayModal
        visible={isOpen('overlay')}
        title="Empty the basket?"
        showTitleBorder
        onCloseModal={close('overlay')}
        renderBody={() => <Text>All products will be removed.</Text>}
        renderFooter={() => <Button title="Ask again over this" onPress={() => show('game')} />}
      />
      <FilterWrapper showHandle visible={isOpen('filter')} onCloseFilterContainer={close('filter')}>
        <Text style={[pad, { fontSize: 18 }]}>Sort by</Text>
        <RadioButton title="Price, low to high" value containerStyle={inset} />
        <RadioButton title="Price, high to low" containerStyle={inset} />
        <Button
          mainContainer={pad}
          title="Open a pop-up over this"
          onPress={() => show('overlay')}
        />
      </FilterWrapper>
      <BottomSheet visible={isOpen('sheet')} setVisible={close('sheet')}>
        <Title style={pad} title="Delivery day" textStyle={{ fontSize: 24 }} />
        <Button mainContainer={pad} title="Friday" onPress={close('sheet')} />
      </BottomSheet>
      <BottomSheetModal
        isVisible={isOpen('drawer')}
        onBackdropPress={close('drawer')}
        onSwipeComplete={close('drawer')}
      >
        <Text style={drawer}>Pull me down</Text>
      </BottomSheetModal>
      <KeyboardAwareBottomSheet visible={isOpen('search')} setVisible={close('search')}>
        <TextInput placeholder="Search the notifications" />
        <Button mainContainer={pad} title="Done" onPress={close('search')} />
      </KeyboardAwareBottomSheet>
      <GameWarningModal
        isShowWarningModal={isOpen('game')}
        title="Last game of today"
        subTitle="You can play again tomorrow."
        primaryButtonLabel="Play"
        handlePrimaryButtonClick={close('game')}
        isShowTransparentButton
        transparentButtonLabel="Later"
        handleTransparentButtonClick={close('game')}
      />
      <CustomAlertModal
        ref={alert}
        icon={{ iconType: Icon.Types.Feather, iconName: 'alert-triangle', iconColor: '#fff' }}
        subTitle="Minimum order not reached"
        subText="Add products for $ 40.00 to place your order."
        primaryButton={{
          enabled: true,
          title: 'Add products',
          onPress: () => alert.current?.close(),
        }}
        secondaryButton={{ enabled: true, title: 'Back', onPress: () => alert.current?.close() }}
        onCloseModal={() => alert.current?.close()}
      />
      <TransparentBackgroundModal
        ref={actions}
        buttons={[
          { id: 'camera', title: 'Take a photo', visible: true, onPress: () => {} },
          { id: 'gallery', title: 'Choose a photo', visible: true, onPress: () => {} },
        ]}
        cancel={{ title: 'Cancel', onPress: () => actions.current?.hide() }}
      />
      <LoaderWithRef ref={loader} />
    </>
  );
}
